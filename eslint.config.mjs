import angular from 'angular-eslint';
import tseslint from 'typescript-eslint';

// a selector can't hold a slash
const importFrom = alias => `ImportDeclaration[source.value=/^@marlo.${alias}\\u002F/]`;

export default tseslint.config(
  { ignores: ['dist/', 'android/', 'ios/', '.angular/', 'src/assets/'] },
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended, angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      // tags and names that screens have had since long before
      '@angular-eslint/component-selector': 'off',
      '@angular-eslint/directive-selector': 'off',
      '@angular-eslint/component-class-suffix': 'off',
      '@angular-eslint/no-output-on-prefix': 'off',
      '@typescript-eslint/no-empty-function': 'off',
      '@typescript-eslint/no-extraneous-class': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { varsIgnorePattern: '^_', argsIgnorePattern: '^_' }],
      '@typescript-eslint/no-unused-expressions': 'error',
      eqeqeq: 'error',
      'no-restricted-syntax': [
        'error',
        {
          selector: `Program:has(${importFrom('ui-kit')}) > ${importFrom('ui-kit-web')}`,
          message: 'Both kits bear the same tags: a file imports only one of them.',
        },
        {
          selector: "CallExpression[callee.property.name='patch'][callee.object.property.name='http']",
          message: 'Save by `this.patch(…)`: it sends only what has been changed.',
        },
        {
          selector: "CallExpression[callee.property.name=/^(post|request)$/][callee.object.property.name='http']",
          message:
            'Create by `this.create(…)`: its answer may get lost. What does no harm twice goes by `postRepeatable`.',
        },
      ],
    },
  },
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
  },
);
