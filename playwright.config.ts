import { defineConfig } from '@playwright/test';
import { chromiumOnPath } from './scripts/setup.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/quick-build.ts',
  outputDir: 'test-results/browser',
  fullyParallel: true,
  workers: 4,
  timeout: 120_000,
  expect: { timeout: 15_000 },
  reporter: [[process.stdout.isTTY ? 'line' : 'dot'], ['json', { outputFile: 'test-results/browser.json' }]],
  use: {
    viewport: { width: 390, height: 844 },
    locale: 'es-AR',
    timezoneId: 'America/Argentina/Buenos_Aires',
    actionTimeout: 30_000,
    acceptDownloads: true,
    // Without a graphics card, drawing what slides in and out costs more than all the rest.
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: process.env['CHROMIUM_PATH'] ?? chromiumOnPath(), args: ['--disable-gpu'] },
  },
});
