import { spawn } from 'node:child_process';
import { endWithUs } from '../sandbox/endWithUs';

/** Runs a tool of the project, without holding up the servers in this process; true when it succeeded. */
export function runTool(name: string, ...values: readonly string[]): Promise<boolean> {
  const child = spawn(`node_modules/.bin/${name}`, values, { stdio: 'inherit' });
  endWithUs(child);
  return new Promise((resolve) => child.on('close', (code) => resolve(code === 0)));
}
