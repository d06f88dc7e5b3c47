// Plain old JavaScript, so that a Node that is too old can still read which one is needed.
var wanted = [20, 19];
var found = process.versions.node.split('.').map(Number);
if (found[0] < wanted[0] || (found[0] === wanted[0] && found[1] < wanted[1])) {
  console.error(`Zorva needs Node ${wanted.join('.')} or newer; this is ${process.versions.node}.`);
  process.exit(1);
}
import('tsx/esm/api').then((tsx) => {
  tsx.register();
  return import(`./${process.argv[2]}.ts`);
});
