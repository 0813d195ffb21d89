import { backgroundFetch } from "@/phone/background-fetch";
import { type WatchMessage, watchConnectivity } from "@/phone/watch";
import type { connectWatch } from "./connect";

type Store = Parameters<typeof connectWatch>[0];

/** Another task that the phone starts doesn't need this code. */
const connect = async (store: Store) => (await import("./connect")).connectWatch(store);

export default {
  /** The watch has sent something. */
  watchMessage: (store: Store) => () => async (message: unknown) => {
    await connect(store);
    watchConnectivity.deliver(message as WatchMessage);
  },

  /** The phone gives the app time to fetch what is new. */
  backgroundFetch: (store: Store) => () => async () => {
    await connect(store);
    backgroundFetch.deliver();
  },
};
