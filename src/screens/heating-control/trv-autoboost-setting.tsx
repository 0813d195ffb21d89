import { useSelector } from "react-redux";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { FormattedText, TextWithLink } from "@/components/text/formatted-text";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getAutoBoostStatus, getName, getOnline, getZoneId } from "@/state/heating-control/readers";
import { getHeatingProducts } from "@/state/heating-control/selectors";
import { useUpdateTrvControl } from "@/state/heating-control/trv-control";
import { getLinkedDeviceId } from "@/state/heating-control/zone-readers";
import type { RootState } from "@/state/root-reducer";
import { formatMessage } from "@/texts/format-message";
import { TextBold3, TextMedium3, TextRegular3 } from "@/theme/text";
import { valveMessages as messages } from "./autoboost-messages";
import { HeatOnDemandHelp, Note, SettingsPage } from "./settings-page";

const findThermostat = (state: RootState, zone: string) =>
  getHeatingProducts(state).find(({ props }) => zone && props.zone === zone);

/** What becomes of the valve's calls for heat. */
function ValveStatus({ id, zone }: { id: string; zone: string }) {
  const trvName = useSelector((state: RootState) => getName(state, id));
  const thermostatId = useSelector((state: RootState) => findThermostat(state, zone)?.id) ?? "";
  const zoneName = useSelector((state: RootState) => getName(state, thermostatId));
  const isOnline = useSelector((state: RootState) => getOnline(state, thermostatId));
  const isEnabled = useSelector((state: RootState) => getAutoBoostStatus(state, thermostatId)) === "ENABLED";
  const deviceId = useSelector((state: RootState) => getLinkedDeviceId(state, { id: thermostatId }));

  if (thermostatId && isOnline && !isEnabled) {
    const openSetting = () => void corvelNavigate.push(screenIds.heatingAutoboostSetting, { id: deviceId });
    return <TextWithLink message={messages.disabled} onPress={openSetting} />;
  }
  const message = !thermostatId ? messages.noZone : isOnline ? messages.enabled : messages.zoneOffline;
  const text = formatMessage(message, { trvName, zoneName });
  return <FormattedText message={text} BaseText={TextRegular3} ActiveText={TextBold3} />;
}

/** Which thermostat a radiator valve boosts. */
export function TrvAutoboostSetting({ id }: { id: string }) {
  const thermostats = useSelector(getHeatingProducts);
  const zone = useSelector((state: RootState) => getZoneId(state, id));
  const { updateTrvControl, isLoading } = useUpdateTrvControl(id);
  const choices = [
    ...thermostats.map(({ state, props }) => ({ zone: String(props.zone), text: state.name })),
    { zone: "", text: messages.none },
  ];
  return (
    <SettingsPage title={messages.title}>
      <Note>
        <TextMedium3 role="heading">{messages.autoboostTrvAssociatedThermostat}</TextMedium3>
        <TextRegular3>{messages.boostThisThermostat}</TextRegular3>
      </Note>
      {choices.map((choice) => (
        <SingleLineRadio
          key={choice.zone}
          text={choice.text}
          isActive={choice.zone === zone}
          isDisabled={isLoading}
          onValueChange={() => void updateTrvControl({ zone: choice.zone })}
          hasKeyline
        />
      ))}
      <Note>
        <ValveStatus id={id} zone={zone} />
      </Note>
      <HeatOnDemandHelp message={messages.faqLink} />
    </SettingsPage>
  );
}
