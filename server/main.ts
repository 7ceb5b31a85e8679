/*
 * Starts the server on PORT, or 5173, and prints its address.
 */
import { serve } from './serve'

const { url } = await serve(Number(process.env.PORT ?? 5173))
console.log(`The built app runs on ${url}/`)
