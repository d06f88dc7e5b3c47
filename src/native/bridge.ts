/**
 * What surrounds the page: the phone's bridge, the desktop shell, or neither in a plain browser. Both put an object on
 * the window; only this file looks for them. A service that the device lacks is absent, and every operation settles as
 * the device reports.
 */
const surroundings = globalThis as { phoneBridge?: PhoneBridge; desktop?: { shell?: DesktopShell } };

export const phone = (): PhoneBridge | undefined => surroundings.phoneBridge;
export const desktop = (): DesktopShell | undefined => surroundings.desktop?.shell;

/** Settles once the phone can be used, also when that was long ago; never without a phone. */
export const phoneReady = (): Promise<void> =>
  new Promise((resolve) => {
    globalThis.document?.addEventListener('deviceready', () => resolve(), { once: true });
  });

export type PhoneBridge = {
  /** Known from "deviceready" on. */
  readonly device?: PhoneDevice;
  readonly clipboard?: { copy(text: string): Promise<unknown>; paste(): Promise<string> };
  readonly links?: {
    /** With the target "_system" the address leaves the application. */
    open(address: string, target: '_system', ...features: readonly string[]): void;
    /** Whether an Android package is installed, or on iOS something that opens a scheme ("otpauth://"). */
    canOpen(packageOrScheme: string): Promise<boolean>;
  };
  readonly inAppBrowser?: { open(address: string, target: '_blank', options: string): InAppBrowser };
  readonly secureStorage?: { open(namespace: string): Promise<SecureStore> };
  readonly screenshots?: { enable(): Promise<void>; disable(): Promise<void> };
  readonly push?: PhonePush;
  readonly fingerprint?: {
    isAvailable(): Promise<{
      readonly isHardwareDetected?: boolean;
      readonly hasEnrolledFingerprints?: boolean;
      readonly isAvailable?: boolean;
    }>;
    /** Shows the fingerprint dialog. */
    encrypt(options: { readonly clientId: string; readonly disableBackup: boolean }): Promise<unknown>;
  };
  readonly touchId?: {
    /** "face" or "touch"; fails when the user has set up neither. */
    isAvailable(): Promise<string>;
    verifyWithPasswordFallback(prompt: string): Promise<unknown>;
  };
  readonly share?: { open(options: ShareOptions): Promise<ShareResult> };
  readonly splashScreen?: { show(): void; hide(): void };
  /** 1 on a rooted device. */
  readonly rootDetection?: { isRooted(): Promise<number> };
  readonly dynamicLinks?: { onLink(listener: (link: DynamicLink) => void): void };
  readonly scanner?: { scan(): Promise<ScanResult> };
  readonly files?: PhoneFiles;
  readonly camera?: PhoneCamera;
  /** Whether texts follow the size that the user prefers on this phone. */
  readonly accessibility?: { usePreferredTextZoom(isUsed: boolean): void };
};

export type PhoneDevice = {
  readonly manufacturer?: string;
  readonly model?: string;
  /** "Android" or "iOS", in any case. */
  readonly platform?: string;
  readonly version?: string;
  readonly isVirtual?: boolean;
};

export type ShareOptions = { readonly message: string; readonly subject?: string };
/** `app` is the target that took what was shared. */
export type ShareResult = { readonly completed: boolean; readonly app: string };
export type DynamicLink = { readonly deepLink: string };
export type ScanResult = { readonly text: string; readonly format: string; readonly canceled: boolean };

export type SecureStore = {
  get(key: string, defaultValue?: string): Promise<string>;
  set(key: string, text: string): Promise<unknown>;
  remove(key: string): Promise<unknown>;
  keys(): Promise<readonly string[]>;
  clear(): Promise<unknown>;
};

export type PushTags = Readonly<Record<string, string | boolean>>;

export type PushNotification = {
  readonly payload?: { readonly additionalData?: Readonly<Record<string, unknown>> };
};

export type PhonePush = {
  start(options: {
    readonly appId: string;
    /** How a notification appears that arrives while the application is in front. */
    readonly inFocusDisplaying: 'notification';
    /** Whether iOS opens the link of a notification inside the application. */
    readonly inAppLaunchUrl: boolean;
    readonly onOpened: (notification: PushNotification) => void;
  }): void;
  sendTag(name: string, value: string | boolean): void;
  getTags(): Promise<PushTags>;
  getSubscriptionState(): Promise<{ readonly subscriptionStatus: { readonly userId?: string } }>;
};

/** Events: "loadstart", "loadstop", "loaderror" (some phones say "loadError") and "exit". */
export type InAppBrowser = {
  addEventListener(event: string, listener: (event: { readonly url?: string }) => void): void;
  executeScript(script: { readonly code: string }, done: (values?: readonly unknown[]) => void): void;
  close(): void;
};

export type PhoneCamera = {
  /** Lets the user take a picture, and gives the address of a file that holds it. */
  getPicture(options: {
    readonly source: 'camera';
    readonly mediaType: 'picture';
    readonly result: 'file address';
    readonly encoding: 'jpeg';
    /** Of 100. */
    readonly quality: number;
    /** Pixels: the picture is made to fit. */
    readonly targetWidth: number;
    readonly targetHeight: number;
    readonly allowEdit: boolean;
    readonly saveToPhotoAlbum: boolean;
    readonly correctOrientation: boolean;
    /** The phone's usual one without it. */
    readonly direction?: 'back' | 'front';
  }): Promise<string>;
  /** Removes the files that it made. */
  cleanUp(): Promise<unknown>;
};

/** The phone's files. A failure carries a `code`; 1 says that there is no such file. */
export type PhoneFiles = {
  /** Where the application's private data lives. */
  readonly dataDirectory: string;
  /** Opens the file system that lasts. */
  requestFileSystem(
    quota: number,
  ): Promise<{ readonly name: string; readonly root: { readonly name: string } }>;
  resolve(location: string): Promise<PhoneFolder>;
  /** The content of any file that the application may read, by its address, as "data:image/jpeg;base64,…". */
  readAsDataUrl(address: string): Promise<string>;
};
export type PhoneFolder = {
  readonly nativeURL?: string;
  getFile(name: string, options: { readonly create: boolean }): Promise<PhoneFile>;
};
export type PhoneFile = {
  read(): Promise<string>;
  createWriter(): Promise<{
    /** The text becomes the whole content. */
    write(text: string): Promise<void>;
  }>;
  remove(): Promise<void>;
};

export type DesktopShell = {
  readonly clipboard: { readText(): string; writeText(text: string): void };
  readonly os: {
    /** "Linux", "Darwin" or "Windows_NT". */
    type(): string;
    platform(): string;
    arch(): string;
    release(): string;
    /** Seconds. */
    uptime(): number;
  };
  readonly messages: {
    send(channel: string, message?: unknown): void;
    on(channel: string, listener: (message: unknown) => void): void;
  };
  /** The first part of the channels that modal pages use. */
  readonly mainChannel: string;
  readonly browserEvents: Readonly<Record<DesktopBrowserEvent, string>>;
  readonly desktopStoragePath: string;
  readonly Storage: new (options: DesktopStorageOptions) => StorageBackend;
};

export type DesktopBrowserEvent =
  | 'createModal'
  | 'close'
  | 'executeScript'
  | 'executedScript'
  | 'loadStart'
  | 'loadStop'
  | 'loadError'
  | 'onExit';

export type DesktopStorageOptions = {
  readonly configStorageDir: string;
  readonly defaults: Readonly<Record<string, string>>;
  readonly dummyLog: StorageLog;
};

export type StorageLog = { debug(...words: unknown[]): void; warn(...words: unknown[]): void };

/** Texts by key. `done` is called once, with an error or with the result; an unknown key reads as `undefined`. */
export type StorageBackend = {
  get(key: string, done: (error?: unknown, text?: string) => void): void;
  set(key: string, text: string, done: (error?: unknown) => void): void;
  remove(key: string, done: (error?: unknown) => void): void;
};
