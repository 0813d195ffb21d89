import { expect, it, vi } from "vitest";
import { openChannel } from "./other-windows";

it("does without the other windows where the browser refuses", () => {
  vi.stubGlobal(
    "BroadcastChannel",
    class {
      constructor() {
        throw new DOMException("The operation is insecure", "SecurityError");
      }
    },
  );
  expect(openChannel("corvel-storage")).toBeUndefined();
});
