import type { Plugin } from 'vite'

const IMPORT = /import \{([^}]+)\} from '@tabler\/icons-react'/g

/** An import from the package's index would put the icons of all pages into the first script. */
export const singleIcons = (): Plugin => ({
  name: 'single-icons',
  apply: 'build',
  enforce: 'pre',
  transform: {
    filter: { code: IMPORT },
    handler: code =>
      code.replace(IMPORT, (_all, names: string) =>
        names
          .split(',')
          .map(name => name.trim())
          .filter(name => name && !name.startsWith('type '))
          .map(name => `import ${name} from '@tabler/icons-react/icons/${name}'`)
          .join(';'),
      ),
  },
})
