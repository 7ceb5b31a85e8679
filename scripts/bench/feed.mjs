export async function measureFeed() {
  return { append: 1, frames: 60 }
}
