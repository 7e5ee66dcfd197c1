// node scripts/run.cjs <command …>: installs what is missing, then runs the command with the project's own Node and
// tools. All commands of package.json start here, on whatever Node the machine has. One that is too old is refused
// first: tools.mjs would not load, and npm would leave out native parts of the tools without a word.
const [major, minor] = process.versions.node.split('.').map(Number);
if (!(major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19))) {
  console.error(`This project needs Node 20.19, 22.12 or newer, not ${process.versions.node}.`);
  process.exit(1);
}

import('./tools.mjs').then(async ({ install, run }) => {
  await install();
  const [command, ...args] = process.argv.slice(2);
  const { code } = await run(command, args);
  process.exit(code);
});
