import { maskSecrets } from "./mask";
import { createOutbox } from "./outbox";

/** A view or an event, with its flat set of named values. */
interface AnalyticsCall {
  kind: "view" | "action";
  name: string;
  data: Record<string, unknown>;
}

const outbox = createOutbox<AnalyticsCall>();

export const setAnalyticsClient = outbox.connect;

const track = (kind: AnalyticsCall["kind"]) => (name: string, data: AnalyticsCall["data"]) =>
  outbox.send(maskSecrets({ kind, name, data }) as AnalyticsCall);

/** Usage analytics. Nothing is awaited and nothing comes back. */
export const analytics = { trackState: track("view"), trackAction: track("action") };
