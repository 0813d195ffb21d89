import { expect, it, vi } from "vitest";
import { testHome } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { leaveHome } from "./actions";
import { getIsLeaving } from "./selectors";
import { homesSagas } from "./workflows";

/** The refresh itself tells of that. */
const OUTAGE = "service-outage-alert.error";
const HOMES = [
  { id: "hut", name: "Beach hut", type: "OWNER" },
  { id: "home", name: "Elm Road", type: "OWNER" },
];
const STAYS = { left: 0, told: ["homes.not-empty"] };
/** The same homes, of which the service doesn't name the user's role. */
const ownedBy = (given: { owner?: boolean }) => HOMES.map(({ id, name }) => ({ id, name, ...given }));

it.each([
  { what: "an empty home", left: 1, told: [] },
  {
    what: "a home that another phone has put devices into",
    nodes: testHome(),
    left: 0,
    told: ["homes.not-empty"],
  },
  { what: "a home that somebody else has come into", others: ["ben"], left: 0, told: ["homes.not-empty"] },
  { what: "their only home", homes: HOMES.slice(0, 1), left: 0, told: ["homes.not-empty"] },
  { what: "a full home, told by another word", nodes: testHome(), homes: ownedBy({ owner: true }), ...STAYS },
  { what: "a full home that may be theirs", nodes: testHome(), homes: ownedBy({}), ...STAYS },
  { what: "somebody else's home", nodes: testHome(), homes: ownedBy({ owner: false }), left: 1, told: [] },
  {
    what: "a home that nobody can read now",
    status: 403,
    left: 0,
    told: [OUTAGE, generic.UNEXPECTED_ERROR.id],
  },
])("lets owners leave only what nobody misses: $what", async (given) => {
  const { nodes = [], others = [], homes = HOMES, status = 200, left, told } = given;
  const { platform, getState, dispatch, runWorkflow, signIn } = createTestStore();
  platform.readAccount.mockImplementation(async () => Response.json({ homes: { homes } }));
  platform.readNodes.mockImplementation(async () => Response.json({ nodes }, { status }));
  platform.answer.mockImplementation(async () =>
    Response.json({ owners: ["olivia"], secondaryUsers: others, homeUsers: {}, userNicknames: {} }),
  );
  dispatch(receiveNodesSuccess({ homes: { homes } }));
  signIn();
  await runWorkflow(startWatcherLists, [homesSagas]);
  dispatch(leaveHome({ homeId: "hut" }));
  await vi.waitFor(() => expect(getIsLeaving(getState())).toBe(false));
  const requests = platform.answer.mock.calls.map(([request]) => request);
  expect(requests.filter((request) => request.startsWith("DELETE"))).toHaveLength(left);
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual(told);
});
