// Writes src/routes.d.ts, which lets the compiler check every address that the app goes to. Run it after adding,
// renaming or removing a file in src/app; `npm run test:types` does so too.

import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';

const TARGET = 'src/routes.d.ts';

const paths = readdirSync('src/app', { recursive: true })
  .map((file) => `/${file.replaceAll('\\', '/')}`)
  .filter((file) => /\.tsx$/.test(file) && !/\/(_layout|\+[^/]*)\.tsx$/.test(file))
  .map((file) => file.replace(/(\/index)?\.tsx$/, '') || '/')
  .sort();

const types = `// Written by tools/routes.mjs from the files of src/app.
import 'expo-router';

type Path =
${paths.map((path) => `  | '${path}'`).join('\n')};

type ParamOf<P> = P extends \`\${string}[\${infer Name}]\${string}\` ? Name : never;
type Params = Record<string, string | number | undefined | null | (string | number)[]>;
type Place<P> = [ParamOf<P>] extends [never]
  ? P | { pathname: P; params?: Params }
  : { pathname: P; params: Record<ParamOf<P>, string | number> & Params };

declare module 'expo-router' {
  export namespace ExpoRouter {
    interface __routes {
      href: { [P in Path]: Place<P> }[Path];
      hrefInputParams: { pathname: Path; params?: Params };
    }
  }
}
`;

// Left as it is when nothing changed: a newer file would make every build look out of date.
if (!existsSync(TARGET) || readFileSync(TARGET, 'utf8') !== types) writeFileSync(TARGET, types);
