/*
 * Runs the project's commands: "test", "build", "preview", or the development server for anything
 * else. First it makes sure that the installed packages match the lock file, then it starts the
 * tools one after another. A tool that fails ends the whole run with its exit code.
 */
import { spawnSync } from 'node:child_process'
import fs from 'node:fs'
import path from 'node:path'

const root = path.dirname(import.meta.dirname)
// The relative paths below, and the tools started here, depend on this folder being the current
// one.
process.chdir(root)

const run = (command, ...values) => {
  // On Windows, npm and the programs in .bin are .cmd scripts, which need a shell.
  const { status, error } = spawnSync(command, values, { stdio: 'inherit', shell: process.platform === 'win32' })
  if (error) console.error(error.message)
  // The status is null if the program couldn't start or was killed by a signal; that counts as 1.
  if (status !== 0) process.exit(status ?? 1)
}

const [command, ...options] = process.argv.slice(2)
// Before the installation, so a missing browser is reported without waiting for npm.
if (command === 'test') (await import('./browser.mjs')).prepareBrowser()

const lock = 'package-lock.json'
const installed = path.join('node_modules', '.installed-lock')
const wanted = fs.readFileSync(lock, 'utf8')
// Compares the whole text of the lock file with the copy kept at the last installation, so any
// change to it installs again.
if (!fs.existsSync(installed) || fs.readFileSync(installed, 'utf8') !== wanted) {
  console.log('Installing packages…')
  run('npm', 'ci', '--no-audit', '--no-fund')
  // Reached only if npm succeeded, because run exits otherwise; a broken installation is thus
  // repeated next time.
  fs.writeFileSync(installed, wanted)
}

const bin = name => path.join('node_modules', '.bin', name)

if (command === 'test') {
  run(bin('biome'), 'ci', '--error-on-warnings', ...(process.stdout.isTTY ? [] : ['--colors=off']))
  run(bin('tsc'))
  run(bin('tsc'), '--project', 'tsconfig.app.json')
  // Imported only now because build.mjs needs Vite, which may just have been installed.
  const { buildForSandbox, buildGallery, testFolder } = await import('./build.mjs')
  await buildForSandbox(testFolder)
  await buildGallery(testFolder)
  // the builds set NODE_ENV to "production", and the tests must not inherit that
  delete process.env.NODE_ENV
  run(bin('vitest'), 'run', ...options)
} else if (command === 'build') {
  run(bin('vite'), 'build', ...options)
} else {
  const { serve } = await import('./serve.mjs')
  const { buildForSandbox, previewFolder } = await import('./build.mjs')
  if (command === 'preview') await buildForSandbox(previewFolder)
  const port = Number(process.env.PORT ?? 5173)
  const { addresses } = await serve({
    built: command === 'preview' ? previewFolder : undefined,
    port,
    https: options.includes('--https'),
  }).catch(error => {
    // Only a taken port gets the friendly message: with 5173 in use it suggests PORT=5174. Other
    // errors keep their stack.
    if (error.code !== 'EADDRINUSE') throw error
    console.error(`Port ${port} is taken; PORT=${port + 1} chooses another one.`)
    process.exit(1)
  })
  console.log(`\n  App      ${addresses.join('\n           ')}`)
  console.log(`  Sandbox  ${addresses[0]}/sandbox\n`)
}
