import { availableParallelism } from 'node:os'
import { fileURLToPath } from 'node:url'
import react from '@vitejs/plugin-react'
import { defineConfig } from 'vite'
import { chunkOf } from './build/chunks.ts'
import { designUnits } from './build/designUnits.ts'
import { fetchBeforeImport } from './build/fetchBeforeImport.ts'
import { firstPage } from './build/firstPage.ts'
import { settingsFromEnvironment } from './build/settings.ts'
import { singleIcons } from './build/singleIcons.ts'
import manifest from './package.json' with { type: 'json' }
import { sandboxSettings } from './sandbox/settings.ts'

// Everything but a plain production build runs against the sandbox.
export default defineConfig(({ command, mode, isSsrBuild }) => {
  const real = command === 'build' && mode === 'production'
  const settings = real ? settingsFromEnvironment(process.env) : sandboxSettings
  return {
    plugins: [singleIcons(), react(), firstPage(settings), command === 'build' && !isSsrBuild && fetchBeforeImport()],
    resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
    css: { postcss: { plugins: [designUnits()] } },
    define: {
      __APP_VERSION__: JSON.stringify(manifest.version),
      __SANDBOX__: JSON.stringify(!real),
      __SETTINGS__: JSON.stringify(settings),
    },
    build: {
      // the page and the README name the same versions
      target: ['ios16.4', 'chrome111'],
      outDir: 'dist/app',
      emptyOutDir: true,
      license: { fileName: 'licenses.md' },
      assetsInlineLimit: 2048,
      reportCompressedSize: false,
      rolldownOptions: isSsrBuild
        ? {}
        : {
            output: {
              codeSplitting: { groups: [{ name: chunkOf, debugName: 'pages' }], includeDependenciesRecursively: false },
            },
          },
    },
    test: {
      projects: [
        {
          extends: true,
          test: {
            name: 'unit',
            include: ['{src,build,sandbox}/**/*.test.{ts,tsx}'],
            environment: 'happy-dom',
            // all test files share the modules' state, so each test has to clean up
            isolate: false,
            unstubGlobals: true,
            restoreMocks: true,
            setupFiles: ['tests/support/leaveNothing.ts'],
          },
        },
        {
          extends: true,
          test: {
            name: 'browser',
            include: ['tests/**/*.test.ts'],
            testTimeout: 120_000,
            hookTimeout: 60_000,
            expect: { poll: { timeout: 15_000 } },
            // each try starts its own sandbox, which a very busy machine may keep waiting too long
            retry: 1,
            // after the unit tests, which keep every core busy
            sequence: { groupOrder: 1 },
            // browser tests mostly wait, so there can be more of them than cores
            maxWorkers: Math.ceil(1.5 * availableParallelism()),
          },
        },
      ],
    },
  }
})
