import { lazy, Suspense, useState } from "react";
import { StyleSheet } from "react-native";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { AwaitedCode } from "@/components/progress/awaited-code";
import { Container, Content } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { typeNames } from "@/nodes/profile";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { getType } from "@/parts/device-settings/selectors";
import { findSetting, type SettingEntry } from "@/parts/device-settings/setting-table";
import { type SettingType, settingTypes } from "@/parts/device-settings/setting-types";
import { StillHome } from "@/parts/device-settings/still-home";
import { loadCode } from "@/phone/installed-app";
import { getDeviceType } from "@/state/devices/field-selectors";
import { useStored } from "@/state/use-stored";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { useFreeOrientation } from "./device-settings";

interface SecondarySettingsProps {
  /** Of the device or product. Some settings belong to the home. */
  id?: string;
  item: SettingType;
  componentId: string;
  /** What the back button does in place of leaving the page. */
  onGoBack?: () => void;
  trackingScreenId?: string;
  onSave?: () => void;
  /** Handed on to the page. */
  [field: string]: unknown;
}

const { CHANGE_WIFI, EV_TARIFF } = settingTypes;

/** These pages have a top of their own for some devices. */
const hidesHeader = (item: SettingType, type: string) =>
  item === EV_TARIFF ||
  (item === CHANGE_WIFI && [typeNames.LEAK_SENSOR, typeNames.HEAT_SAGE].includes(type as "leakdetector"));

type PageEntry = Extract<SettingEntry, { load: unknown }>;

function Frame({ entry, ...props }: SecondarySettingsProps & { entry: PageEntry }) {
  const { id = "", item, onGoBack } = props;
  const type = useStored(getType, { id });
  // Somebody else may remove it meanwhile. Other settings are about no device.
  const [wasThere] = useState(type !== "");
  const isGone = wasThere && type === "";
  // Each showing asks anew, so that a page which couldn't be loaded comes with the next try.
  const [Page] = useState(() => lazy(async () => ({ default: await loadCode(entry.load) })));
  return (
    <ViewTracker name={`${type}.settings.${item.toLowerCase()}`}>
      <Container>
        {entry.title && (isGone || !hidesHeader(item, type)) && (
          <Header
            title={entry.title}
            color={entry.headerColor}
            headingLevel={2}
            hideSettings
            a11yFocusOnTitle
            onPressBack={onGoBack}
          />
        )}
        <Content contentAlignment={item === CHANGE_WIFI ? "stretch" : "center"}>
          {isGone ? (
            <TextRegular3Center role="status" style={styles.gone}>
              {deviceSettingsMessages.gone}
            </TextRegular3Center>
          ) : (
            <Suspense fallback={<AwaitedCode />}>
              <Page {...props} id={props.id} type={type} />
            </Suspense>
          )}
        </Content>
      </Container>
    </ViewTracker>
  );
}

/** The frame around the page of one setting. Nothing for a setting that the app doesn't have. */
export function SecondarySettings(props: SecondarySettingsProps) {
  const isCamera = useStored(getDeviceType, { id: props.id ?? "" }) === typeNames.CORVEL_CAMERA;
  useFreeOrientation(isCamera);
  const entry = findSetting(props.item);
  if (!entry || !("load" in entry)) return null;
  return (
    <StillHome>
      <Frame {...props} entry={entry} />
    </StillHome>
  );
}

const styles = StyleSheet.create({ gone: { padding: size.ss8 } });
