import { getConfig } from "@/state/config/selectors";
import { valves } from "@/state/install-trv/journey";
import { useSend } from "@/state/journeys/use-journey";
import { useStored } from "@/state/use-stored";

/** Opens the web page that stands under that key of the configuration. Without one nothing opens. */
export function useOpenPage(key: string): () => void {
  const send = useSend(valves);
  const url = useStored(getConfig, key);
  return () => send("OPEN_URL", { url });
}
