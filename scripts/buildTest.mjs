// Builds the web app that journeys open, for running a single one.
import { buildWeb } from './buildWeb.mjs'
import { installPackages } from './install.mjs'

installPackages()
await buildWeb()
