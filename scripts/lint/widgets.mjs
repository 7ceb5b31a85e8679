/** Widgets and calls of the framework that have a piece of our own in their place. */
const pieces = {
  input: 'TextField',
  textarea: 'TextField',
  picker: 'SelectField or DateField',
  button: 'AppButton',
  switch: 'AppSwitch',
}
const calls = {
  showModal: 'ask of usePage()',
  showToast: 'say of usePage()',
  showLoading: 'whileWaiting of usePage()',
  showActionSheet: 'choose of usePage()',
  navigateTo: 'open of usePage()',
  navigateBack: 'goBack of usePage()',
}

/** A Chinese or Mongolian word, wherever a template may hold one. */
const words = ['VElement > VText[value=%]', 'VLiteral[value=%]', 'VElement Literal[value=%]', 'VElement TemplateElement[value.raw=%]'].map(
  (place) => place.replace('%', '/[\\u1820-\\u18aa\\u4e00-\\u9fff]/'),
)

export const widgets = {
  files: ['src/screens/**/*.{ts,vue}'],
  rules: {
    'vue/no-restricted-html-elements': [
      'error',
      ...Object.entries(pieces).map(([element, piece]) => ({ element, message: `Use ${piece} of src/components.` })),
    ],
    'vue/no-restricted-syntax': [
      'error',
      ...words.map((selector) => ({ selector, message: 'Words stand in a texts.ts, in both languages.' })),
    ],
    'no-restricted-syntax': [
      'error',
      ...Object.entries(calls).map(([name, piece]) => ({
        selector: `CallExpression[callee.object.name="uni"][callee.property.name="${name}"]`,
        message: `Use ${piece}.`,
      })),
    ],
  },
}
