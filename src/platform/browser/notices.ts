import { browserId, findLocalServers } from './local'

interface Notice {
  title: string
  text: string
}

/** Hears the messages that the local push service has for this browser. Where there is none, it hears nothing. */
export async function hearPushes(receive: (message: unknown) => void) {
  if ((await findLocalServers()) === false) return
  const pushes = new EventSource(`/local/push?client=${browserId()}`)
  pushes.onmessage = ({ data }) => receive(JSON.parse(data))
}

/** Shows a notification over the page for a while, as a phone does at the top of its screen. */
export function showNotice({ title, text }: Notice, clicked: () => void) {
  const notice = document.createElement('button')
  notice.setAttribute('aria-label', `${title} ${text}`)
  notice.style.cssText =
    'position:fixed;z-index:100000;inset:8px 8px auto;padding:12px 16px;border:0;border-radius:12px;' +
    'background:#fff;box-shadow:0 4px 16px #0004;text-align:start;font:15px/1.4 "Noto Sans Mongolian",sans-serif;color:#222'
  const heading = document.createElement('b')
  heading.textContent = title
  const body = document.createElement('div')
  body.textContent = text
  notice.append(heading, body)
  notice.onclick = () => {
    notice.remove()
    clicked()
  }
  document.body.append(notice)
  setTimeout(() => notice.remove(), 8000)
}
