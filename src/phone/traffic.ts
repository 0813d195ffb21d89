import { isOfLine } from "./line";
import { cutOff } from "./network";

const sockets = new Set<WebSocket>();
let isStopped = false;

/** Has the whole page keep to what the simulated phone's network allows. It must come before the first connection. */
export function watchTraffic(): void {
  const { fetch: openFetch, WebSocket: OpenWebSocket } = window;
  window.fetch = async (input, init) => {
    const address = input instanceof Request ? input.url : String(input);
    if (isStopped && !isOfLine(address)) throw new TypeError("Failed to fetch");
    return openFetch(input, init);
  };
  window.WebSocket = class extends OpenWebSocket {
    constructor(...given: ConstructorParameters<typeof WebSocket>) {
      super(...given);
      sockets.add(this);
      this.addEventListener("close", () => sockets.delete(this));
      if (isStopped) this.close();
    }
  };
}

/** Nothing gets through any more, or all does again. */
export function stopTraffic(isToStop: boolean): void {
  if (isToStop === isStopped) return;
  isStopped = isToStop;
  cutOff(isToStop);
  if (isToStop) for (const socket of [...sockets]) socket.close();
}
