// Lists the routes of src/app in src/routes.d.ts, by which the compiler checks every address that the app goes to.
// `npm run test:types` does this too.

import { readdirSync, readFileSync, writeFileSync } from 'node:fs';

const TARGET = 'src/routes.d.ts';

const routes = readdirSync('src/app', { recursive: true })
  .map((file) => `/${file.replaceAll('\\', '/')}`)
  .filter((file) => file.endsWith('.tsx') && !/\/(_layout|\+[^/]*)\.tsx$/.test(file))
  .map((file) => file.replace(/(\/index)?\.tsx$/, '') || '/')
  .sort();

const before = readFileSync(TARGET, 'utf8');
const after = before.replace(
  /type Route =[^;]*;/,
  () => `type Route =\n${routes.map((route) => `  | '${route}'`).join('\n')};`,
);
if (after !== before) writeFileSync(TARGET, after); // a file written anew makes every build look out of date
