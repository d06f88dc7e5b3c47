import { secp256k1 } from '@noble/curves/secp256k1.js';
import { OutScript, Script } from '@scure/btc-signer';
import { RawInput, RawOldTx, RawOutput, type RawTx } from '@scure/btc-signer/script.js';
import { concatBytes, equalBytes, hash160, sha256x2 } from '@scure/btc-signer/utils.js';

export type ParsedTransaction = ReturnType<typeof RawTx.decode>;
type Locked = { readonly script: Uint8Array; readonly value: bigint };

const NOTHING = new Uint8Array();
const ALL = 1;
const SIGHASH_ALL = Uint8Array.of(ALL, 0, 0, 0);

/**
 * Tells whether an input proves the right to spend the output that it names: with a signature over the whole
 * transaction, by the key that the output is locked to. It knows the three kinds of lock that wallets with one key use.
 */
export function isUnlocked(transaction: ParsedTransaction, index: number, locked: Locked): boolean {
  try {
    return proves(transaction, index, locked);
  } catch {
    // What is not even a script, a key or a signature.
    return false;
  }
}

function proves(transaction: ParsedTransaction, index: number, { script, value }: Locked): boolean {
  const { finalScriptSig } = transaction.inputs[index]!;
  const witness = transaction.witnesses?.[index] ?? [];
  const lock = OutScript.decode(script);
  if (lock.type === 'pkh')
    return (
      !witness.length &&
      isSigned(pushesOf(finalScriptSig), lock.hash, legacyDigest(transaction, index, script))
    );

  let keyHash = lock.type === 'wpkh' && !finalScriptSig.length ? lock.hash : undefined;
  if (lock.type === 'sh') {
    const [inner, ...more] = pushesOf(finalScriptSig);
    if (!inner || more.length || !equalBytes(hash160(inner), lock.hash)) return false;
    const wrapped = OutScript.decode(inner);
    if (wrapped.type === 'wpkh') keyHash = wrapped.hash;
  }
  return (
    keyHash !== undefined && isSigned(witness, keyHash, segwitDigest(transaction, index, keyHash, value))
  );
}

function isSigned(proof: readonly Uint8Array[], keyHash: Uint8Array, digest: Uint8Array): boolean {
  const [signature, publicKey, ...more] = proof;
  if (!signature || !publicKey || more.length || signature.at(-1) !== ALL) return false;
  return (
    equalBytes(hash160(publicKey), keyHash) &&
    secp256k1.verify(signature.subarray(0, -1), digest, publicKey, { prehash: false, format: 'der' })
  );
}

/** What a script does nothing with but push it. */
function pushesOf(script: Uint8Array): Uint8Array[] {
  const parts = Script.decode(script);
  return parts.every((part) => part instanceof Uint8Array) ? parts : [];
}

/** Signs the transaction with the lock in the place of this input's proof, and no other proofs. */
const legacyDigest = (transaction: ParsedTransaction, index: number, script: Uint8Array): Uint8Array =>
  sha256x2(
    RawOldTx.encode({
      ...transaction,
      inputs: transaction.inputs.map((input, place) => ({
        ...input,
        finalScriptSig: place === index ? script : NOTHING,
      })),
    }),
    SIGHASH_ALL,
  );

/** Signs hashes of all inputs and outputs, and the value that this input spends. */
function segwitDigest(
  transaction: ParsedTransaction,
  index: number,
  keyHash: Uint8Array,
  value: bigint,
): Uint8Array {
  const whole = RawOldTx.encode(transaction);
  const inputs = transaction.inputs.map((input) => RawInput.encode({ ...input, finalScriptSig: NOTHING }));
  const outpoint = (input: Uint8Array) => input.subarray(0, 36);
  const sequence = (input: Uint8Array) => input.subarray(-4);
  // Encoded as in an output, the value comes first.
  const lock = RawOutput.encode({ amount: value, script: OutScript.encode({ type: 'pkh', hash: keyHash }) });
  return sha256x2(
    whole.subarray(0, 4),
    sha256x2(concatBytes(...inputs.map(outpoint))),
    sha256x2(concatBytes(...inputs.map(sequence))),
    outpoint(inputs[index]!),
    lock.subarray(8),
    lock.subarray(0, 8),
    sequence(inputs[index]!),
    sha256x2(concatBytes(...transaction.outputs.map((output) => RawOutput.encode(output)))),
    whole.subarray(-4),
    SIGHASH_ALL,
  );
}
