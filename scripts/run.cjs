// Plain JavaScript, so that a Node that is too old can still read which one is needed.
const wanted = [20, 19];
const found = process.versions.node.split('.').map(Number);
if (found[0] < wanted[0] || (found[0] === wanted[0] && found[1] < wanted[1]))
  end(`Zorva needs Node ${wanted.join('.')} or newer; this is ${process.versions.node}.`);

// npm passes few signals on. Once it is gone, we end as if the terminal had been closed. The commands in package.json
// begin with `exec`, or a shell would stay between npm and us and hold back the rest.
const npm = process.ppid;
setInterval(() => process.ppid === npm || process.kill(process.pid, 'SIGHUP'), 500).unref();

import('tsx/esm/api')
  .catch(() => end('The packages are missing: run npm install.'))
  .then((tsx) => {
    tsx.register();
    return import(`./${process.argv[2]}.ts`);
  })
  .catch((error) => end(error.message));

function end(message) {
  console.error(message);
  process.exit(1);
}
