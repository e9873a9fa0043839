/*
 * Sets the lint rules for the application's TypeScript and its Angular templates. The processor
 * extracts templates written inside components, so they are checked by the HTML entry as well as
 * separate template files. Entries apply in order and a later one overrides an earlier one for the
 * files it matches, which is why the entry that permits console output in the demo, scripts and
 * tests has to follow the general one that forbids it.
 */
import angular from 'angular-eslint';
import boundaries from 'eslint-plugin-boundaries';
import tseslint from 'typescript-eslint';

export default tseslint.config(
  { ignores: ['www/', 'node_modules/', '.angular/', 'test-results/', 'android/', 'ios/'] },
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended, angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    plugins: { boundaries },
    settings: {
      'import/resolver': { typescript: true },
      'boundaries/elements': [
        { type: 'platform', pattern: 'src/platform' },
        { type: 'core', pattern: 'src/app/core' },
        { type: 'shared', pattern: 'src/app/shared' },
        { type: 'feature', pattern: 'src/app/*', capture: ['name'] },
      ],
    },
    rules: {
      'no-console': 'error',
      '@angular-eslint/component-selector': 'off',
      '@angular-eslint/directive-selector': 'off',
      '@angular-eslint/component-class-suffix': 'off',
      '@angular-eslint/directive-class-suffix': 'off',
      '@typescript-eslint/no-empty-function': 'off',
      'no-restricted-imports': [
        'error',
        {
          paths: [
            // An import from here would add all of Ionic to the first download.
            { name: '@ionic/angular', message: "Import the piece: '@ionic/angular/ion-…'" },
            {
              name: '@angular/forms',
              importNames: ['FormsModule'],
              message: 'Use that of shared/form: it checks a form, and asks before it is left',
            },
          ],
        },
      ],
      // Imports go only in this direction: feature, shared, core, platform. A feature imports another one only through its `index.ts`.
      'boundaries/dependencies': [
        'error',
        {
          default: 'allow',
          policies: [
            { from: { element: { type: 'platform' } }, disallow: { to: { element: { types: ['core', 'shared', 'feature'] } } } },
            { from: { element: { type: 'core' } }, disallow: { to: { element: { types: ['shared', 'feature'] } } } },
            { from: { element: { type: 'shared' } }, disallow: { to: { element: { type: 'feature' } } } },
            {
              from: { element: { type: 'feature' } },
              disallow: { to: { element: { type: 'feature', fileInternalPath: '!index.ts' } } },
              message: 'Use what the other feature offers in its index',
            },
          ],
        },
      ],
    },
  },
  { files: ['demo/**/*.ts', 'scripts/**/*.ts', 'e2e/**/*.ts'], rules: { 'no-console': 'off' } },
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'BoundText[value.source=/(\\$[SD]?|(simbolo|signo)\\w* \\}\\}) \\{\\{/i]',
          message: 'An amount stays on one line with its currency: $&nbsp;{{ … }}',
        },
      ],
      '@angular-eslint/template/label-has-associated-control': [
        'error',
        { controlComponents: ['cuenta-list-item', 'tarjeta-list-item', 'select-tarjeta-list'] },
      ],
    },
  },
);
