/*
 * Binds a radiator valve to one thermostat's zone, or to none, by a list of radio rows. The
 * valve's stored zone is the key to the page: it decides the marked row, the thermostat given to
 * the picture and the one that ValveStatus describes. A press sends the zone of its row through
 * updateTrvControl, and the mark moves when the stored zone does, not by the press itself.
 */
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { FormattedText } from "@/components/text/formatted-text";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getAutoBoostStatus, getName, getOnline, getZoneId } from "@/state/heating-control/readers";
import { getHeatingProducts, getTrvCompatibleHeatingZones } from "@/state/heating-control/selectors";
import { useUpdateTrvControl } from "@/state/heating-control/trv-control";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextBold3, TextMedium3, TextRegular3 } from "@/theme/text";
import { valveMessages as messages } from "./autoboost-messages";
import { HeatOnDemandHelp, HeatOnDemandPicture } from "./heat-on-demand-parts";
import { NoteLink, SettingNote, SettingsPage } from "./settings-page";

/** The thermostats that the valve can boost, and the one that it is bound to in any case. */
function getThermostats(state: RootState, zone: string) {
  const compatible = getTrvCompatibleHeatingZones(state);
  // The second condition keeps a bound thermostat that isn't among the compatible ones, as
  // otherwise no row would be marked for it. The first compares by identity, so it matches where
  // both selectors hand out the same object.
  return getHeatingProducts(state).filter((item) => compatible.includes(item) || item.props.zone === zone);
}

/** What becomes of the valve's calls for heat. */
function ValveStatus({ id, thermostatId }: { id: string; thermostatId: string }) {
  const trvName = useStored(getName, id);
  const zoneName = useStored(getName, thermostatId);
  const isOnline = useStored(getOnline, thermostatId);
  const isEnabled = useStored(getAutoBoostStatus, thermostatId) === "ENABLED";
  const deviceId = useStored(getLinkedDeviceId, { id: thermostatId });

  // The link is for a bound, online thermostat whose boost isn't ENABLED. The other cases fall
  // through to a plain text.
  if (thermostatId && isOnline && !isEnabled) {
    // The screen is given the linked device's id, not the product id that the readers here take.
    const openSetting = () => void corvelNavigate.push(screenIds.heatingAutoboostSetting, { id: deviceId });
    return <NoteLink message={messages.disabled} onPress={openSetting} />;
  }
  // A missing thermostat is tested first, since its online state would mean nothing. An offline
  // one gives zoneOffline even where its boost is off as well, because the link above asks for it
  // to be online.
  const message = !thermostatId ? messages.noZone : isOnline ? messages.enabled : messages.zoneOffline;
  const text = formatMessage(message, { trvName, zoneName });
  return <FormattedText message={text} BaseText={TextRegular3} ActiveText={TextBold3} />;
}

/** Which thermostat a radiator valve boosts. */
export function TrvAutoboostSetting({ id }: { id: string }) {
  const zone = useStored(getZoneId, id);
  const thermostats = useStored(getThermostats, zone);
  // Empty where no listed thermostat has the valve's zone; ValveStatus takes that for an unbound
  // valve and shows noZone.
  const thermostatId = thermostats.find(({ props }) => props.zone === zone)?.id ?? "";
  const { updateTrvControl } = useUpdateTrvControl(id);
  // The last row stands for no thermostat, and a press on it sends an empty zone. Each zone
  // doubles as the key of its row, so two thermostats in this list must not share one.
  const choices = [
    ...thermostats.map(({ state, props }) => ({ zone: String(props.zone), text: state.name })),
    { zone: "", text: messages.none },
  ];
  return (
    <SettingsPage title={messages.title}>
      <HeatOnDemandPicture productId={thermostatId} />
      <SettingNote>
        <TextMedium3 role="heading" aria-level={2}>
          {messages.autoboostTrvAssociatedThermostat}
        </TextMedium3>
        <TextRegular3>{messages.boostThisThermostat}</TextRegular3>
      </SettingNote>
      {choices.map((choice) => (
        <SingleLineRadio
          key={choice.zone}
          text={choice.text}
          isActive={choice.zone === zone}
          onValueChange={() => void updateTrvControl({ zone: choice.zone })}
          hasKeyline
          a11yHint={messages.doubleTapToSelectThermostat}
        />
      ))}
      <SettingNote>
        <ValveStatus id={id} thermostatId={thermostatId} />
      </SettingNote>
      <HeatOnDemandHelp message={messages.faqLink} />
    </SettingsPage>
  );
}
