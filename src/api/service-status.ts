import { handleApi } from "./request";
import { getSetting } from "./session-access";
import { listOf, record, type Shape, text, withDefault } from "./shapes";

/** Whether the service works as a whole, and each of its parts. */
export interface StatusSummary {
  status: { description: string };
  components: { name: string; status: string }[];
}

const NOTHING_KNOWN = { description: "" };
const summary: Shape<StatusSummary> = record({
  status: withDefault(record({ description: withDefault(text, "") }), NOTHING_KNOWN),
  components: withDefault(listOf(record({ name: withDefault(text, ""), status: withDefault(text, "") })), []),
});

const LONGEST_READ = 30_000;

/** Others run the page with the state of the service, and learn nothing of the user. It's there for visitors, too. */
export const getStatusSummary = handleApi(
  () => fetch(getSetting("serviceStatusUrl"), { signal: AbortSignal.timeout(LONGEST_READ) }),
  { read: summary },
);
