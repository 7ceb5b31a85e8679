import { inject, provide, type InjectionKey } from 'vue'

/** What the Mongolian keyboard is given, and works on until it commits. */
export interface ImeState {
  keyboardOpen: boolean
  id: string
  text: string
  currentBoard?: 'numberBoard' | 'caganBoard'
  copy: boolean
  paste: boolean
  lang: 'mn_cn'
}

/** Opens the page's Mongolian keyboard on a text; gives what was typed, or nothing when it was put away. */
export type TypeMongolian = (text: string, board?: ImeState['currentBoard']) => Promise<string | undefined>

const key: InjectionKey<TypeMongolian> = Symbol('typing')

export const provideTyping = (type: TypeMongolian) => provide(key, type)

export const useTyping = () => inject(key, () => Promise.resolve(undefined))
