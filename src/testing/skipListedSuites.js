// For jest's --filter: leaves out the suites that come out the same in every time zone. See timeZoneWatch.ts.

const { readFileSync } = require('node:fs');

module.exports = (suites) => {
  const listed = readFileSync(process.env.SUITES_OF_ANY_ZONE, 'utf8').split('\n');
  return { filtered: suites.filter((suite) => !listed.includes(suite)).map((test) => ({ test })) };
};
