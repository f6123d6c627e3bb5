import { execFile } from 'node:child_process'
import fs from 'node:fs/promises'
import os from 'node:os'
import path from 'node:path'
import { promisify } from 'node:util'
import { expect, test } from 'vitest'
import { sandboxSettings } from '../sandbox/settings'

const run = promisify(execFile)
const build = (folder: string, environment: Record<string, string>) =>
  run('npx', ['vite', 'build', '--outDir', folder, '--logLevel', 'error'], {
    env: { ...process.env, NODE_ENV: 'production', ...environment },
  })

const variableOf = (name: string) => `CARWASH_${name.replace(/[A-Z]/g, letter => `_${letter}`).toUpperCase()}`
const environment = Object.fromEntries(
  Object.keys(sandboxSettings).map(name => [
    variableOf(name),
    name.endsWith('Origin') ? 'https://service.example.com' : name === 'guestUserId' ? '15949' : `real-${name}`,
  ]),
)

test('a build for the real service stops at a missing setting and contains nothing of the sandbox', async () => {
  const folder = await fs.mkdtemp(path.join(os.tmpdir(), 'carwash-build-'))
  try {
    const { CARWASH_SERVICE_ORIGIN, ...incomplete } = environment
    await expect(build(folder, incomplete)).rejects.toThrow('CARWASH_SERVICE_ORIGIN')

    await build(folder, { ...incomplete, CARWASH_SERVICE_ORIGIN })
    const files = (await fs.readdir(folder, { recursive: true })).filter(name => /\.(js|css|html)$/.test(name))
    const texts = await Promise.all(files.map(name => fs.readFile(path.join(folder, name), 'utf8')))
    const text = texts.join()
    expect(text.includes('https://service.example.com')).toBe(true)
    expect(['沙盒', '/phone/calls', sandboxSettings.guestOpenId].filter(trace => text.includes(trace))).toEqual([])
  } finally {
    await fs.rm(folder, { recursive: true })
  }
})
