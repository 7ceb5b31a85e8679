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
  showActionSheet: 'choose',
  navigateTo: 'open of usePage()',
  navigateBack: 'goBack of usePage()',
}

export const widgets = {
  files: ['src/screens/**/*.{ts,vue}'],
  rules: {
    'vue/no-restricted-html-elements': [
      'error',
      ...Object.entries(pieces).map(([element, piece]) => ({ element, message: `Use ${piece} of src/components.` })),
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
