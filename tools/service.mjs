// The local service alone. See service/main.ts for its flags.

import { installPackages, nodeTool, run } from './run.mjs';

installPackages();
run(nodeTool('tsx'), ['service/main.ts', ...process.argv.slice(2)]);
