/** What the waiting sign says, see `whileWaiting`. In Mongolian it has no words. */
export const meanwhile = {
  wait: { cn: '请稍后...', mn: '' },
  submitting: { cn: '提交中...', mn: '' },
  asking: { cn: '请求中...', mn: '' },
  locating: { cn: '定位中...', mn: '' },
}
