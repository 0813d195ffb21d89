import { afterEach, expect, test, vi } from "vitest";
import { forgetPictures, showPicture } from "./pictures";

/** The files that a browser keeps, as far as pictures need them. */
function keepFiles() {
  const files = new Map<string, Response>();
  const store = {
    match: async (key: string) => files.get(key)?.clone(),
    put: async (key: string, file: Response) => void files.set(key, file),
    keys: async () => [...files.keys()],
    delete: async (key: string) => files.delete(key),
  };
  vi.stubGlobal("caches", { open: async () => store, delete: async () => files.clear() });
}

function serve(status = 200) {
  const download = vi.fn(async (_uri: string, _options: RequestInit) => new Response("picture", { status }));
  vi.stubGlobal("fetch", download);
  return download;
}

async function show(request: Parameters<typeof showPicture>[0]) {
  const picture = showPicture(request);
  const address = await picture.address;
  picture.release();
  return address;
}

afterEach(() => vi.unstubAllGlobals());

const headers = { etag: "v1", cache: "web" };

test.each([
  ["the same address", { uri: "https://pictures/1?a" }, { uri: "https://pictures/1?a" }, 1],
  ["another query", { uri: "https://pictures/1?a" }, { uri: "https://pictures/1?b" }, 2],
  [
    "another query that doesn't count",
    { uri: "https://pictures/1?a", cacheOmitURLParams: true },
    { uri: "https://pictures/1?b", cacheOmitURLParams: true },
    1,
  ],
  [
    "another version",
    { uri: "https://pictures/1", headers },
    { uri: "https://pictures/1", headers: { ...headers, etag: "v2" } },
    2,
  ],
])("%s is downloaded anew only where it is another picture", async (_, first, second, downloads) => {
  keepFiles();
  const download = serve();
  await show(first);
  await show(second);
  expect(download).toHaveBeenCalledTimes(downloads);
  await forgetPictures();
  await show(second);
  expect(download).toHaveBeenCalledTimes(downloads + 1);
});

test("a picture that is shown twice has one address, which ends with the last view of it", async () => {
  const download = serve();
  const revoke = vi.spyOn(URL, "revokeObjectURL");
  const request = { uri: "https://pictures/1", headers };
  const views = [showPicture(request), showPicture(request)];
  const [address, same] = await Promise.all(views.map((view) => view.address));
  expect(same).toBe(address);
  expect(download.mock.calls).toEqual([["https://pictures/1", { headers }]]);
  views[0]?.release();
  await Promise.resolve();
  expect(revoke).not.toHaveBeenCalled();
  views[1]?.release();
  await vi.waitFor(() => expect(revoke).toHaveBeenCalledWith(address));
});

test("a refused picture fails, and is asked for again", async () => {
  const request = { uri: "https://pictures/1", headers };
  serve(403);
  const refused = showPicture(request);
  await expect(refused.address).rejects.toThrow("403");
  refused.release();
  serve();
  expect(await show(request)).toMatch(/^blob:/);
});
