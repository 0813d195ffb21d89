/** A picture as a request: what the service needs to hand it out, and how the phone finds it again. */
export interface PictureRequest {
  uri: string;
  headers?: Readonly<Record<string, string>>;
  /** Keeps it under its address without the query, which changes while the picture doesn't. */
  cacheOmitURLParams?: boolean;
}

const STORE = "pictures";
const MOST_KEPT = 300;

/** Where the phone keeps the picture. The same address may come to stand for another version of it. */
function storeKey({ uri, headers, cacheOmitURLParams }: PictureRequest): string {
  const url = new URL(uri, location.href);
  if (cacheOmitURLParams) url.search = "";
  if (headers?.etag) url.searchParams.set("version", headers.etag);
  return url.href;
}

/** Browsers keep files only for pages that came over a safe connection. */
const openStore = () => globalThis.caches?.open(STORE);

async function read(request: PictureRequest): Promise<Blob> {
  const store = await openStore();
  const key = storeKey(request);
  const kept = await store?.match(key, { ignoreVary: true });
  if (kept) return kept.blob();

  const response = await fetch(request.uri, { headers: request.headers });
  if (!response.ok) throw new Error(`The picture was answered with ${response.status}`);
  const picture = await response.blob();
  if (store) {
    await store.put(key, new Response(picture));
    const keys = await store.keys();
    await Promise.all(keys.slice(0, -MOST_KEPT).map((oldest) => store.delete(oldest)));
  }
  return picture;
}

const shown = new Map<string, { address: Promise<string>; viewers: number }>();

/** Gives a picture an address inside the page, which lasts until everyone who shows it has released it. */
export function showPicture(request: PictureRequest) {
  const key = storeKey(request);
  const picture = shown.get(key) ?? { address: read(request).then(URL.createObjectURL), viewers: 0 };
  picture.viewers += 1;
  shown.set(key, picture);
  return {
    address: picture.address,
    release() {
      picture.viewers -= 1;
      if (picture.viewers > 0) return;
      if (shown.get(key) === picture) shown.delete(key);
      picture.address.then(URL.revokeObjectURL, () => undefined);
    },
  };
}

/** Removes every picture that the phone keeps. A phone that refuses must not hold up a sign-out. */
export async function forgetPictures(): Promise<void> {
  await globalThis.caches?.delete(STORE).catch(() => undefined);
}
