// What Expo's native modules answer. A function without an answer here gives `undefined`, and one that asks for a
// permission gets it.
/* global host, phone */

const { files } = phone;
const folder = "file:///data/user/0/app.plinthora/";
const cache = `${folder}cache/`;
const pathOf = (uri) => String(uri?.uri ?? uri);
const isFile = (self) => files.has(self.path);

/** Other apps' pictures. The Files app hands its documents over for good, a gallery lends what it has in the cloud. */
const document = "content://com.android.providers.media.documents/document/image%3A31";
const lent = "content://com.example.gallery/photos/32";
for (const uri of [document, lent]) files.set(uri, phone.photo);

/** ContentProviderFile.kt: whatever is no document can only be read. */
function mayChange({ path }, what) {
  if (path.startsWith("content:") && !path.includes("/document/"))
    throw new Error(`Cannot ${what} generic content provider: ${path}`);
}
function remove(self) {
  mayChange(self, "delete from");
  if (!files.delete(self.path)) throw new Error(`uri '${self.path}' does not exist`);
}
function copy(self, to) {
  if (!isFile(self)) throw new Error(`No such file: ${self.path}`);
  if (files.has(pathOf(to))) throw new Error("Destination already exists");
  // Utilities.kt: as much is copied as the file says it has, which is nothing for one that comes as a stream.
  files.set(pathOf(to), self.path === lent ? new Uint8Array() : files.get(self.path));
}
function move(self, to) {
  mayChange(self, "move from");
  copy(self, to);
  files.delete(self.path);
  self.path = pathOf(to);
}

const oldPhoto = `${cache}ImagePicker/old.jpg`;
if (phone.hasOldPhoto) files.set(oldPhoto, phone.photo);

/** Pickers hand over a copy, which is the app's to remove. */
async function copyPhoto(folder) {
  const uri = `${cache}${folder}/${host.uuid()}.jpg`;
  files.set(uri, phone.photo);
  return { uri, mimeType: "image/jpeg" };
}

/** What the user picks or takes. */
async function pickPicture({ exif } = {}) {
  const copied = await copyPhoto("ImagePicker");
  const size = await phone.pictureSize(copied.uri);
  const asset = { ...copied, ...size, type: "image", fileName: "room.jpg", fileSize: phone.photo.length };
  return { canceled: false, assets: [{ ...asset, base64: null, exif: exif ? phone.photoDetails : null }] };
}
const openPicker = (options) => phone.leaveFor(() => pickPicture(options));

/** Pictures are worked on in steps, and drawn when they are asked for. */
function manipulate(source) {
  const context = new globalThis.expo.SharedObject();
  const steps = [];
  for (const name of ["resize", "rotate", "crop"])
    context[name] = (options) => {
      steps.push([name, options]);
      return context;
    };
  context.renderAsync = async () => {
    const original = await phone.bytesOf(pathOf(source));
    const draw = (format) =>
      new Promise((resolve) => host.transformPicture(original, steps, format, resolve));
    const saveAsync = async ({ format = "jpeg" } = {}) => {
      const uri = `${cache}ImageManipulator/${host.uuid()}.${format}`;
      files.set(uri, await draw(format));
      return { uri, ...(await phone.pictureSize(uri)) };
    };
    const drawn = `${cache}${host.uuid()}`;
    files.set(drawn, await draw("png"));
    return Object.assign(new globalThis.expo.SharedRef(), await phone.pictureSize(drawn), { saveAsync });
  };
  return context;
}

const mayNotify = () => ({
  status: phone.mayNotify ? "granted" : "denied",
  granted: Boolean(phone.mayNotify),
  canAskAgain: phone.mayNotify === undefined,
  expires: "never",
});

/** SystemPermissionsDelegate.kt: what the manifest does not declare cannot even be asked for. */
function askForMedia(writeOnly, kinds) {
  const { granularPermissions } = phone.settings.plugins.find(([name]) => name === "expo-media-library")[1];
  const missing = writeOnly ? undefined : kinds.find((kind) => !granularPermissions.includes(kind));
  if (missing) throw new Error(`The ${missing} permission is not declared in AndroidManifest`);
}

/** Constants, and what functions answer. */
phone.expoAnswers = {
  ExponentConstants: {
    manifest: JSON.stringify(phone.settings),
    statusBarHeight: phone.insets.top,
    executionEnvironment: "bare",
  },
  ExpoUpdates: {
    isEnabled: false,
    isEmbeddedLaunch: true,
    localAssets: {},
    initialContext: { restartCount: phone.restartCount ?? 0 },
  },
  ExpoApplication: {
    applicationName: "Plinthora",
    applicationId: "app.plinthora",
    nativeApplicationVersion: "1.0.0",
    nativeBuildVersion: "1",
    androidId: "abcdef0123456789",
  },
  ExpoDevice: { isDevice: true, modelName: "Made-up phone", osName: "Android", osVersion: "15" },
  ExpoLocalization: {
    getLocales: () => [
      {
        languageTag: phone.language,
        languageCode: phone.language.slice(0, 2),
        regionCode: phone.language.slice(3),
        measurementSystem: "us",
      },
    ],
    getCalendars: () => [{ calendar: "gregory", timeZone: "Europe/Berlin" }],
  },
  ExpoFontLoader: {
    getLoadedFonts: () => phone.fonts,
    loadAsync: (name) => void phone.fonts.push(name),
  },
  ExpoAsset: { downloadAsync: (url) => url },
  ExpoCrypto: {
    getRandomValues: host.random,
    randomUUID: host.uuid,
    digestStringAsync: (algorithm, text) => host.sha(text),
  },
  ExpoNotificationPermissionsModule: {
    getPermissionsAsync: mayNotify,
    requestPermissionsAsync() {
      phone.mayNotify ??= true;
      return mayNotify();
    },
  },
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => phone.tappedNotification ?? null,
    clearLastNotificationResponse: () => void (phone.tappedNotification = null),
  },
  ExpoPushTokenManager: {
    getDevicePushTokenAsync() {
      if (!phone.settings.android.googleServicesFile)
        throw new Error("Default FirebaseApp is not initialized in this process app.plinthora.");
      return "device-token";
    },
  },
  ExpoImage: {
    prefetch: (urls) =>
      Promise.all(urls.map(phone.bytesOf)).then(
        () => true,
        () => false,
      ),
  },
  ExpoMediaLibrary: {
    getAssetsAsync: () => ({ assets: [], endCursor: "", hasNextPage: false, totalCount: 0 }),
    getAlbumsAsync: () => [],
  },
  ExpoMediaLibraryNext: { getPermissionsAsync: askForMedia, requestPermissionsAsync: askForMedia },
  ExponentImagePicker: {
    getPendingResultAsync() {
      const isLost = phone.hasLostPhoto;
      phone.hasLostPhoto = false;
      return isLost ? pickPicture() : null;
    },
    launchImageLibraryAsync: openPicker,
    launchCameraAsync: openPicker,
  },
  ExpoDocumentPicker: {
    getDocumentAsync: () =>
      phone.leaveFor(async () => ({
        canceled: false,
        assets: [{ ...(await copyPhoto("DocumentPicker")), name: "room.jpg", size: phone.photo.length }],
      })),
  },
  ExpoImageManipulator: { manipulate },
  FileSystem: {
    documentDirectory: `${folder}files/`,
    cacheDirectory: cache,
    async downloadFileAsync(url, to) {
      files.set(pathOf(to), await phone.bytesOf(url));
      return to;
    },
  },
  ExpoIntentLauncher: { openApplication: (name) => phone.note(`starts ${name}`) },
  ExpoWebBrowser: {
    openBrowserAsync(url) {
      phone.note(`opens ${url}`);
      return { type: "opened" };
    },
  },
};

/** Objects with a native side: `make` takes the constructor's arguments. */
phone.expoClasses = {
  FileSystemFile: {
    make: (self, uri) => void (self.path = pathOf(uri)),
    properties: {
      exists: isFile,
      uri: (self) => self.path,
      size: (self) => files.get(self.path)?.length ?? null,
      modificationTime: (self) => Date.now() - (self.path === oldPhoto ? 48 * 60 * 60 * 1000 : 0),
      type: (self) => `image/${/png$/.test(self.path) ? "png" : "jpeg"}`,
    },
    functions: {
      create: (self) => void files.set(self.path, new Uint8Array()),
      delete: remove,
      write(self, content, { encoding } = {}) {
        mayChange(self, "write to");
        const read = encoding === "base64" ? host.fromBase64 : host.encode;
        files.set(self.path, typeof content === "string" ? read(content) : content);
      },
      bytes: async (self) => (await phone.bytesOf(self.path)).slice(),
      text: async (self) => host.decode(await phone.bytesOf(self.path)),
      base64: async (self) => host.toBase64(await phone.bytesOf(self.path)),
      info: (self) => ({ exists: isFile(self), size: files.get(self.path)?.length }),
      open: (self) => new phone.expoModules.FileSystem.FileSystemFileHandle(self.path),
      copy,
      copySync: copy,
      move,
      moveSync: move,
    },
  },
  FileSystemFileHandle: {
    make: (self, path) => void Object.assign(self, { path, at: 0 }),
    properties: { offset: (self) => self.at, size: (self) => files.get(self.path).length },
    functions: {
      readBytes: (self, length) => files.get(self.path).slice(self.at, (self.at += length)),
    },
  },
  FileSystemDirectory: {
    make: (self, uri) => void (self.path = pathOf(uri)),
    properties: { exists: () => true, uri: (self) => self.path },
    functions: {
      listAsRecords({ path }) {
        const start = path.replace(/\/?$/, "/");
        const isWithin = (uri) => uri.startsWith(start) && !uri.slice(start.length).includes("/");
        return [...files.keys()].filter(isWithin).map((uri) => ({ uri, isDirectory: false }));
      },
    },
  },
  Asset: {
    make: (self, id) => void (self.path = id),
    properties: { id: (self) => self.path },
    statics: {
      create(uri) {
        phone.note(`saves ${pathOf(uri)} to the photos`);
        return new phone.expoModules.ExpoMediaLibraryNext.Asset("content://media/1");
      },
    },
  },
  NativeResponse: {
    make: (self) => void (self.answer = {}),
    properties: {
      _rawHeaders: (self) => self.answer.headers ?? [],
      status: (self) => self.answer.status ?? -1,
      statusText: () => "",
      url: (self) => self.answer.url ?? "",
      redirected: () => false,
    },
    functions: {
      text: (self) => host.decode(self.bytes),
      arrayBuffer: (self) => host.bufferOf(self.bytes),
      startStreaming: (self) => self.bytes,
    },
  },
  NativeRequest: {
    make: (self, response) => void (self.response = response),
    functions: {
      start: (self, url, request, body) =>
        new Promise((resolve, reject) => {
          self.abort = host.request({ ...request, url }, body, (error, answer, bytes) => {
            Object.assign(self.response, { answer, bytes });
            if (error) reject(new Error(error));
            else resolve();
          });
        }),
      cancel: (self) => self.abort?.(),
    },
  },
};
