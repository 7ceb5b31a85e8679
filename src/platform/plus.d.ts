/** What the phone's runtime has and its type declarations lack. */
interface Plus {
  cache: { clear(done: () => void): void }
}
interface PlusNavigator {
  checkPermission(name: 'GALLERY'): string
}
