import { expect, it, vi } from "vitest";
import { playStream } from "./stream-player";

it("says that it can't play where the browser plays no streams", async () => {
  const onError = vi.fn();
  const prepare = () => new Promise<never>(() => {});
  playStream(document.createElement("video"), "https://cameras.example/event", { prepare, onError });
  await vi.waitFor(() => expect(onError).toHaveBeenCalledOnce());
});
