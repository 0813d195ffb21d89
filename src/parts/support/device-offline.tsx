/*
 * Shows a help page in place of a device or product that can't be reached. DeviceOffline and
 * ProductOffline each hand HelpFor an id and the reader that fits it; HelpFor reads the item from
 * the store and chooses between the page for the item, the page for the hub and the notice that it
 * is gone. OfflinePage looks up the help for the item and lays out heading, steps, buttons and
 * note. One refresh control serves both the pull on the list and the refresh button, so either way
 * of refreshing leads to the same alert when the page is still there afterwards.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useStore } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { OrderedList } from "@/components/list/ordered-list";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import type { RefreshControl } from "@/components/responsive/use-pull-to-refresh";
import { Container, Screen } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { typeNames } from "@/nodes/profile";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { StillHome } from "@/parts/device-settings/still-home";
import { findDeviceTypeMessage } from "@/parts/install/device-names";
import { useHomeRefresh } from "@/parts/product-control/pull-to-refresh";
import { alertTypes, requestAlert } from "@/state/alerts/actions";
import { getHubId, getIsHubOnline } from "@/state/devices/selectors";
import { getHasRefreshError, getRefreshCount } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";
import { TextMedium3, TextMedium5, TextRegular2, TextRegular3, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { Buttons } from "./offline-buttons";
import {
  getOfflineDevice,
  getOfflineProduct,
  mapDeviceTypeToTrackingType,
  type OfflineItem,
} from "./offline-item";
import { findOfflineHelp, type OfflineHelp } from "./offline-steps";
import { isRemoveDeviceActionSheetEnabledDeviceType } from "./remove-device-action-sheet";
import { useFormatItem } from "./use-format-item";

/**
 * The two names filled in differ: offlineHeading gets the result of describe, which is the kind of
 * device unless the item is a group, while stillOffline gets the item's own name. The subheading
 * stands in where the help has no introduction.
 */
const messages = defineMessages({
  offlineHeading: { id: "manage-device.offline-heading", defaultMessage: "{name} Offline" },
  subheading: {
    id: "manage-device.subheading",
    defaultMessage: "Please try the following steps in order:",
  },
  removable: {
    id: "manage-device.removable",
    defaultMessage: "Once completed press the button to refresh. Not fixed? Try removing and re-installing",
  },
  stillOffline: {
    id: "manage-device.still-offline",
    defaultMessage: "{name} is still offline. Try the next step.",
  },
});

/** Reads the home, and tells when that hasn't brought the device back. If it has, the page goes. */
function useOfflineRefresh(name: string): RefreshControl {
  // The plain home refresh is wrapped here, so that the page can compare the store before and
  // after it.
  const { isRefreshing, onRefresh } = useHomeRefresh();
  // The store itself is taken, not a selected value: the count is needed only at the press and at
  // the end, and must be the current one at both moments.
  const store = useStore<RootState>();
  const dispatch = useDispatch();
  // The refresh count at the press, or undefined while no refresh begun through this control
  // awaits its outcome. It is a ref because a change to it needs no new render.
  const countBefore = useRef<number>(undefined);
  // As an effect event this sees the latest name without being a dependency of the effect, so a
  // renamed device doesn't set off another run.
  const tellOutcome = useEffectEvent(() => {
    const state = store.getState();
    // A count that has grown shows that the home was read. With 4 noted at the press, 5 now means
    // a read and 4 means none, in which case nothing is said.
    const isRead = countBefore.current !== undefined && getRefreshCount(state) > countBefore.current;
    // Cleared before the early return below, so that one press gives at most one alert and a
    // failed read leaves no old count behind for the next run.
    countBefore.current = undefined;
    // The user has heard already of a read that has failed.
    if (!isRead || getHasRefreshError(state)) return;
    // The message goes out unformatted with its values beside it, so the name has to travel along
    // under the key that the text uses.
    dispatch(
      requestAlert({ type: alertTypes.WARNING, text: { ...messages.stillOffline, values: { name } } }),
    );
  });
  // This also runs on mount, when isRefreshing is normally false. No count has been noted then, so
  // tellOutcome returns without an alert. After that it is the change from true to false that
  // brings the outcome.
  useEffect(() => {
    if (!isRefreshing) tellOutcome();
  }, [isRefreshing]);
  return {
    isRefreshing,
    onRefresh() {
      // The count has to be noted before the refresh starts. Taken later, it might already include
      // the new read, and the comparison in tellOutcome would find no growth.
      countBefore.current = getRefreshCount(store.getState());
      onRefresh();
    },
  };
}

/** The names of the steps, in lists that begin anew under each title. */
function divideSteps({ steps, titles = {} }: OfflineHelp): string[][] {
  const lists: string[][] = [];
  // Object.keys gives text keys in the order in which they were written, so the order of the
  // properties in steps is the order the user is told to follow. Keys that look like whole numbers
  // would jump to the front.
  for (const key of Object.keys(steps)) {
    // With steps a, b, c and titles for a and c, the result is [[a, b], [c]]. With a title for c
    // alone it is the same, but the first list has no title. Without titles all steps share one
    // list, and without steps there is no list.
    if (lists.length === 0 || key in titles) lists.push([]);
    // The line above makes sure that there is a last list, so the optional call only satisfies the
    // type of at().
    lists.at(-1)?.push(key);
  }
  return lists;
}

function Steps({ help }: { help: OfflineHelp }) {
  // The hook gets all the steps at once and returns one function that takes a key. That way it is
  // called once per render, however many lists follow.
  const formatItem = useFormatItem(help.steps);
  return divideSteps(help).map((keys) => {
    // divideSteps makes a list only to put a key into it at once, so there is a first key and the
    // default is there for the compiler.
    const [first = ""] = keys;
    // Only the first key of a list can have a title, since a key with a title begins a new list.
    // The same key is unique among the lists and so serves as the React key below.
    const title = help.titles?.[first];
    return (
      <View key={first} style={styles.list}>
        {title && (
          <TextMedium3 role="heading" aria-level={3}>
            {title}
          </TextMedium3>
        )}
        <OrderedList items={keys.map((key) => ({ subtitle: formatItem(key) }))} />
      </View>
    );
  });
}

/** What the device is: a group goes by its own name. */
function describe({ type, manufacturer, model, isGroup, name }: OfflineItem): string {
  // The amount of 1 asks for the name of a single device. A group without a name would leave a
  // space at the start of the English heading, which is why OfflinePage trims it.
  return isGroup ? name : formatMessage(findDeviceTypeMessage(type, manufacturer, model), { amount: 1 });
}

function OfflinePage(item: OfflineItem) {
  const { type, name, isGroup = false, isRemovable } = item;
  // The whole item goes in, not just its type, so the help may depend on its other fields too.
  // What it leaves out, such as heading or introduction, is filled from the messages above.
  const help = findOfflineHelp(item);
  // Nobody is told to remove what can't be removed here.
  const canBeRemoved = isRemovable && isRemoveDeviceActionSheetEnabledDeviceType(type);
  // The same object goes to the list and to Buttons. A second call of the hook would keep a count
  // of its own, and its alerts would be separate from these.
  const refresh = useOfflineRefresh(name);
  // A bulb gives "light" and so the view name "light.offline". A group, or a type that has no
  // tracking name, gives null, and ViewTracker then gets no name.
  const trackedType = isGroup ? null : mapDeviceTypeToTrackingType(type);
  // React wants a key written out on the element and warns when it comes in with a spread, so it
  // is parted from the other props here.
  const { key, ...body } = getA11yQAProps("offline", type);
  return (
    <ViewTracker name={trackedType ? `${trackedType}.offline` : undefined}>
      <Container>
        <Header title={name} showLastUpdated hideSettings a11yFocusOnTitle />
        <Alert />
        <ResponsiveContainerList
          qaName="screen.device-offline"
          refreshControl={refresh}
          components={[
            <View key="help" style={styles.page}>
              <TextMedium5 role="heading">
                {help.heading ?? formatMessage(messages.offlineHeading, { name: describe(item) }).trim()}
              </TextMedium5>
              <View key={key} {...body} style={styles.body}>
                <TextRegular3>{help.introduction ?? messages.subheading}</TextRegular3>
                <Steps help={help} />
                {canBeRemoved && !help.hasNoRemovalHint && <TextRegular3>{messages.removable}</TextRegular3>}
              </View>
              <Buttons {...item} refresh={refresh} wifiButton={help.wifiButton} />
              {help.note && <TextRegular2>{help.note}</TextRegular2>}
            </View>,
          ]}
        />
      </Container>
    </ViewTracker>
  );
}

/** Helps to get the home's hub back, and so all that it controls. */
export function HubOffline() {
  const hub = useStored(getOfflineDevice, { id: useStored(getHubId) ?? "" });
  // The type comes after the spread and so wins over the one that was read. The page therefore
  // looks up the hub's help even when the store has no type for that id.
  return <OfflinePage {...hub} type={typeNames.HUB} />;
}

/** Somebody has removed the device while its page was open. */
const Gone = () => (
  <Screen hideSettings isCentered>
    <View style={styles.page}>
      <TextRegular3Center role="status">{deviceSettingsMessages.gone}</TextRegular3Center>
    </View>
  </Screen>
);

/**
 * The id is a device's for DeviceOffline and a product's for ProductOffline. Both are plain
 * strings, so the compiler can't notice a mix-up.
 */
interface OfflineProps {
  id: string;
}

/**
 * The reader comes in as a prop because devices and products are looked up by different selectors,
 * while the choice of page is the same for both.
 */
function HelpFor({ id, read }: OfflineProps & { read: typeof getOfflineDevice }) {
  const item = useStored(read, { id });
  const isHubOnline = useStored(getIsHubOnline);
  // This comes before the question about the hub, so a removed device is reported as gone even
  // while the hub is offline, and no help is looked up for a missing type.
  if (!item.type) return <Gone />;
  // With the hub away, its own page comes first, because a device that depends on it can't return
  // before it does. Help marked isHubUnimportant skips that and keeps the page of the item itself.
  return isHubOnline || findOfflineHelp(item).isHubUnimportant ? <OfflinePage {...item} /> : <HubOffline />;
}

/** Stands for the settings of a device that can't be reached, and helps to get it back. */
export const DeviceOffline = ({ id }: OfflineProps) => (
  <StillHome>
    <HelpFor id={id} read={getOfflineDevice} />
  </StillHome>
);

/** The same in place of a product's page. A page that takes a missing product for one that is away keeps it to the end. */
export const ProductOffline = ({ id }: OfflineProps) => (
  <StillHome>
    <HelpFor id={id} read={getOfflineProduct} />
  </StillHome>
);

const styles = StyleSheet.create({
  page: { padding: size.ss8 },
  body: { gap: size.ss7, paddingTop: size.ss5 },
  list: { gap: size.ss5 },
});
