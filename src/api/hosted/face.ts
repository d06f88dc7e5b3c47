/**
 * What the application needs of a hosted backend: sign-in, documents with live snapshots, and functions that run
 * there. Another service is one more file that offers this face.
 */

export type HostedUser = {
  readonly uid: string;
  readonly isAnonymous: boolean;
  readonly email: string;
  readonly emailVerified: boolean;
};

/** Once it is known whether a user is signed in, and at every change. */
export type SignInEvent = { readonly user?: HostedUser | null; readonly error?: unknown };

export type DocumentSnapshot = {
  readonly id: string;
  /** Nothing for a document without fields. */
  data(): Record<string, unknown> | undefined;
};

export type CollectionSnapshot = { readonly docs: readonly DocumentSnapshot[] };

/** A live subscription: the snapshot of now, then one after each change, until the returned function is called. */
export type Live<Snapshot> = { onSnapshot(next: (snapshot: Snapshot) => void): () => void };

export type CollectionQuery = Live<CollectionSnapshot> & {
  /** Only documents whose field equals the value. */
  where(field: string, operator: '==', value: string | number | boolean): CollectionQuery;
};

export type HostedBackend = {
  onSignIn(next: (event: SignInEvent) => void): () => void;
  /**
   * At once when somebody is signed in; else anonymously, once for all who ask meanwhile. The backend may refuse
   * strangers, so whoever needs an answer asks for this first.
   */
  ensureSignedIn(): Promise<void>;
  signInWithEmailAndPassword(email: string, password: string): Promise<void>;
  signOut(): Promise<void>;

  /** A collection by its name, as "assetsConfiguration". */
  collection(name: string): CollectionQuery;
  /** A document by its path, as "users/7". */
  document(path: string): Live<DocumentSnapshot> & { get(): Promise<DocumentSnapshot> };

  /** Runs a function of the backend and gives its answer. */
  call<Result = unknown>(name: string, values?: unknown): Promise<Result>;
};
