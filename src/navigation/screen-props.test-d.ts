import { corvelNavigate } from "./corvel-navigate";
import { leadTo } from "./lead-to";
import { type ScreenId, screenIds } from "./screen-ids";
import type { ScreenFor, ScreenProps } from "./screen-props";
import { closedToLinks, defineScreens, openToLinks } from "./screen-table";

// Nothing runs this file. The check of types fails as soon as one of these mistakes goes through.

const { dashboardHeatingControl: heating, about } = screenIds;
const id = "downstairs";

corvelNavigate.push(heating, { id, currentTab: 1 });
corvelNavigate.push(about, undefined, { isAnimated: false });

// @ts-expect-error: no such name
corvelNavigate.push(heating, { id, nonsense: true });
// @ts-expect-error: a wrong type
corvelNavigate.push(heating, { id: 7 });
// @ts-expect-error: the id is missing
corvelNavigate.push(heating, {});
// @ts-expect-error: nothing is given
corvelNavigate.push(heating);
// @ts-expect-error: the screen takes nothing
corvelNavigate.push(about, { id });
// @ts-expect-error: no screen of the app
corvelNavigate.push("Corvel-nowhere");
// @ts-expect-error: it may be any screen
corvelNavigate.push(heating as ScreenId, { id });

// @ts-expect-error
corvelNavigate.showModal(heating);
// @ts-expect-error
corvelNavigate.setRoot(heating);
// @ts-expect-error
corvelNavigate.setStackRoot(screenIds.postAuth, [{ id: screenIds.postAuth }, { id: heating }]);
// @ts-expect-error
corvelNavigate.pushOrPopToRoute(heating);
// @ts-expect-error
corvelNavigate.enqueueRouteChange(heating);
// @ts-expect-error
corvelNavigate.enqueueModal(heating);
// @ts-expect-error
corvelNavigate.updateProps(heating, { nonsense: true });
// @ts-expect-error
leadTo(heating, { productId: id });

corvelNavigate.setStackRoot(screenIds.postAuth, [{ id: screenIds.postAuth }, { id: heating, props: { id } }]);
corvelNavigate.updateProps(heating, { currentTab: 1 });

/** What a table may hold. */
export const zoneScreens: ScreenFor<{ id: string }>[] = [
  heating,
  // @ts-expect-error: it takes no id
  about,
];

const loadZone = async () => (props: { id: string }) => props.id;
// @ts-expect-error: a link has nothing to give
openToLinks(loadZone);
// @ts-expect-error: no such id
defineScreens({ nowhere: closedToLinks(loadZone) });

/** Each screen is known by what it is opened with: the last lines of its feature's `screens.ts` say so. */
type Undeclared = Exclude<keyof typeof screenIds, keyof ScreenProps>;
export const undeclared: readonly never[] = [] as readonly Undeclared[];
