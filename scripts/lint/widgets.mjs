/** Widgets and calls of the framework that have a piece of our own in their place. */
const pieces = {
  input: 'TextField',
  textarea: 'TextField',
  picker: 'SelectField or DateField',
  button: 'AppButton',
  switch: 'AppSwitch',
}
/**
 * The keys are methods of `uni`; each value ends the sentence "Use …" in the message.
 */
const calls = {
  showModal: 'ask of usePage()',
  showToast: 'say of usePage()',
  showLoading: 'whileWaiting of usePage()',
  showActionSheet: 'choose of usePage()',
  navigateTo: 'open of usePage()',
  navigateBack: 'goBack of usePage()',
}

const message = 'Words stand in a texts.ts, in both languages.'
/** A Chinese or Mongolian word in one of these places. */
const wordsIn = (places) => places.map((place) => ({ selector: place.replace('%', '/[\\u1820-\\u18aa\\u4e00-\\u9fff]/'), message }))
/**
 * Meets both `say('…')` and `page.say('…')`. Its own `%` must be filled here, because `wordsIn`
 * replaces just the first one it finds: left open, the pattern for words would land in the name of
 * the call.
 */
const telling = 'CallExpression:matches([callee.name=%], [callee.property.name=%])'.replaceAll('%', '/^(say|sayDone|ask|choose)$/')

/**
 * The `vue/` rules look at the template and `no-restricted-syntax` at the script, so words are
 * forbidden in both. In the script this concerns words inside the calls of `telling`; a Chinese
 * string elsewhere there passes.
 */
export const widgets = {
  files: ['src/screens/**/*.{ts,vue}'],
  rules: {
    'vue/no-restricted-html-elements': [
      'error',
      ...Object.entries(pieces).map(([element, piece]) => ({ element, message: `Use ${piece} of src/components.` })),
    ],
    'vue/no-restricted-syntax': [
      'error',
      ...wordsIn([
        'VElement:not([name=/^(script|style)$/]) > VText[value=%]',
        'VLiteral[value=%]',
        'VElement Literal[value=%]',
        'VElement TemplateElement[value.raw=%]',
      ]),
    ],
    'no-restricted-syntax': [
      'error',
      ...Object.entries(calls).map(([name, piece]) => ({
        selector: `CallExpression[callee.object.name="uni"][callee.property.name="${name}"]`,
        message: `Use ${piece}.`,
      })),
      ...wordsIn([`${telling} Literal[value=%]`, `${telling} TemplateElement[value.raw=%]`]),
    ],
  },
}
