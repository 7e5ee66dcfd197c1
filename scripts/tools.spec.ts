import { run } from './tools.mjs';

it('finds the project’s own Node without the link in .bin, which npm 10 removes', async () => {
  const { output } = await run('sh', ['-c', 'command -v node'], { quiet: true });
  expect(output).toMatch(/node_modules\/node-[\w-]+\/bin\/node$/m);
});
