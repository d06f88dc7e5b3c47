import { type ChildProcess, spawn } from 'node:child_process';

/** Ends a program when this process is gone, even if it was killed: a shell then reads the end of its input. */
export function endWithUs(program: ChildProcess): void {
  const guard = spawn('sh', ['-c', `read -r _; kill ${program.pid}`], {
    stdio: ['pipe', 'ignore', 'ignore'],
    detached: true,
  });
  // Where there is no such shell, the program has to be ended by hand.
  guard.on('error', () => undefined);
  program.on('exit', () => guard.kill());
}
