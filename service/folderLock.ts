import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * Keeps a second service out of the folder: each of the two would write over what the other has saved. The lock of a
 * process that has ended counts for nothing.
 */
export function lockFolder(folder: string): void {
  const file = join(folder, 'in-use-by');
  const owner = ownerOf(file);
  if (owner !== undefined && isRunning(owner)) {
    throw new Error(
      `Another service (process ${owner}) keeps its records in ${folder}. Stop it, or start this one with --memory.`,
    );
  }
  mkdirSync(folder, { recursive: true });
  writeFileSync(file, String(process.pid));
  process.on('exit', () => {
    if (ownerOf(file) === process.pid) rmSync(file, { force: true });
  });
}

function ownerOf(file: string): number | undefined {
  try {
    return Number(readFileSync(file, 'utf8')) || undefined;
  } catch {
    return undefined;
  }
}

function isRunning(pid: number): boolean {
  if (pid === process.pid) return false; // after a restart of the machine the numbers begin anew
  try {
    process.kill(pid, 0);
    return true;
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
