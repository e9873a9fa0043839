import { defineConfig } from '@playwright/test';
import type { System } from './e2e/phone/phone';
import { chromiumOnPath } from './scripts/setup.mjs';

const telefono = { hasTouch: true, isMobile: true };

export default defineConfig<{ system?: System }>({
  testDir: 'e2e',
  globalSetup: './e2e/quick-build.ts',
  outputDir: 'test-results/browser',
  fullyParallel: true,
  workers: 4,
  // Tests with these tags also run on an imitated phone. With `SYSTEM=ios` or `SYSTEM=android`, the other tests run there too.
  projects: [
    { name: 'browser', testIgnore: 'telefono.spec.ts', use: { system: process.env['SYSTEM'] as System | undefined } },
    { name: 'android', grep: /@telefono|@android/, use: { ...telefono, system: 'android' } },
    { name: 'ios', grep: /@telefono|@iphone/, use: { ...telefono, system: 'ios' } },
  ],
  timeout: 120_000,
  expect: { timeout: 15_000 },
  reporter: [[process.stdout.isTTY ? 'line' : 'dot'], ['json', { outputFile: 'test-results/browser.json' }]],
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'es-AR',
    timezoneId: 'America/Argentina/Buenos_Aires',
    actionTimeout: 30_000,
    acceptDownloads: true,
    // No animations: without a graphics card, drawing them takes more time than everything else.
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: process.env['CHROMIUM_PATH'] ?? chromiumOnPath(), args: ['--disable-gpu'] },
  },
});
