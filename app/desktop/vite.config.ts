import { defineConfig } from 'vite';

/**
 * The shell as plain scripts, file by file: to read TypeScript at each start would cost the player a quarter second.
 * They lie as deep as their sources, so that both find the game's folder.
 */
export default defineConfig({
  publicDir: false,
  build: {
    ssr: true,
    outDir: 'dist/desktop',
    target: 'node20',
    rolldownOptions: {
      input: ['app/desktop/entry.ts', 'app/desktop/web-entry.ts'],
      output: {
        preserveModules: true,
        preserveModulesRoot: 'app/desktop',
        entryFileNames: '[name].js',
      },
    },
  },
});
