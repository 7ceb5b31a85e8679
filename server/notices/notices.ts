/** A notice for one user: 1 from the system, 2 from the village's administrator, 3 a public announcement. */
export interface Notice {
  id: number
  userId: number
  type: 1 | 2 | 3
  isRead: boolean
}
