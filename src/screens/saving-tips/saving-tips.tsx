/*
 * Shows a scrollable list of tips inside TipPage, each drawn by Tip either as a link or as plain
 * text. The zone from useZone is needed just for the way to the schedule, while the shop address
 * comes from the stored config. The tip about an empty home depends on hasLocationSettings, so the
 * list can be one shorter. One feedback row at the end rates the page as a whole, which is why it
 * passes SAVING_TIPS both as the screen and as the tip.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { useTrackView } from "@/components/analytics/use-track-view";
import { IconTitleLongBody, IconTitleLongBodyLink } from "@/components/base-cell/text-layouts";
import { Spacer } from "@/components/screen/spacer";
import { savingTipsMessages as messages } from "@/parts/heating-costs/messages";
import { hasLocationSettings, openLocationSettings } from "@/parts/heating-costs/open-location-settings";
import { TipFeedback } from "@/parts/heating-costs/tip-feedback";
import { TipPage } from "@/parts/heating-costs/tip-page";
import { useZone } from "@/parts/heating-costs/use-zone";
import { openLink } from "@/phone/open-link";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { goToSchedule } from "./go-to-schedule";
import hero from "./hero-saving-tips.svg";
import { answers, SAVING_TIPS } from "./tracking";

/**
 * Having onPress or not decides which cell Tip draws, so it is made optional here although the
 * link cell has it in its own props.
 */
type TipProps = Omit<ComponentProps<typeof IconTitleLongBodyLink>, "onPress"> & { onPress?: () => void };

/** A link is reached by itself, so that only a plain tip is read in one go. */
const Tip = ({ onPress, ...tip }: TipProps) =>
  onPress ? (
    <IconTitleLongBodyLink {...tip} onPress={onPress} />
  ) : (
    <IconTitleLongBody {...tip} a11yMessage={[tip.title, tip.body]} />
  );

/** What everybody can do to spend less on heating. */
export function SavingTips({ id: given }: { id?: string }) {
  const id = useZone(given);
  // The fallback comes before String, which would otherwise turn a missing value into the text
  // "undefined".
  const shop = String(useStored(getConfig, "help:webshopTRVsUrl") ?? "");
  useTrackView(SAVING_TIPS);
  // The handlers put void before goToSchedule and openLink, so that a press returns nothing and
  // does not wait for them.
  return (
    <TipPage picture={hero} title={messages.title} body={messages.howToSaveBody}>
      <Tip
        icon="SCHEDULE"
        title={messages.scheduleTitle}
        body={messages.scheduleBody}
        onPress={() => void goToSchedule(id)}
      />
      <Tip icon="LIVING_ROOM" title={messages.comfortTitle} body={messages.comfortBody} />
      <Tip icon="NIGHT_VISION" title={messages.sleepTitle} body={messages.sleepBody} />
      {hasLocationSettings() && (
        <Tip
          icon="SECURITY_AWAY"
          title={messages.emptyTitle}
          body={messages.emptyBody}
          onPress={openLocationSettings}
        />
      )}
      <Tip
        icon="TRV"
        title={messages.valveTitle}
        body={messages.valveBody}
        onPress={() => void openLink(shop)}
      />
      <Spacer size={10} />
      <View style={styles.feedback}>
        <TipFeedback screenName={SAVING_TIPS} tipName={SAVING_TIPS} isPlural {...answers} />
      </View>
      <Spacer size={6} />
    </TipPage>
  );
}

const styles = StyleSheet.create({ feedback: { marginHorizontal: size.ss8 } });
