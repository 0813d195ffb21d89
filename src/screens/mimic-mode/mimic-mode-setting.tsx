import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { Closable } from "@/components/permissions/closable";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithBold } from "@/components/text/text-with-bold";
import { WarningBox } from "@/components/warning-box/warning-box";
import { toMinutes, toTime } from "@/nodes/weekly";
import { ProductControlTimePicker } from "@/parts/schedule/product-control-time-picker";
import { hasHueLights } from "@/state/mimic-mode/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { getSecurityState } from "@/state/security/selectors";
import { TextBold3, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { mimicModeSettingMessages as messages, mimicModeMessages } from "./messages";
import { Section, SectionTexts, SectionTitle } from "./section";
import { SelectDevices } from "./select-devices";
import { useMimicSettings } from "./use-mimic-settings";

const times = [
  { field: "start", title: messages.switchLightsOn },
  { field: "end", title: messages.switchLightsOff },
] as const;

/** On a small phone it would come below the fold. */
const bringIntoSight = (view: View | null) =>
  (view as HTMLElement | null)?.scrollIntoView?.({ block: "nearest" });

const TooShort = () => (
  <View style={styles.reason}>
    <TextBold3>{messages.headingValidation}</TextBold3>
    <TextRegular3>{messages.descriptionValidation}</TextRegular3>
  </View>
);

/** Whether the lights make an empty home look lived in, which of them and when. */
export function MimicModeSetting() {
  const settings = useMimicSettings();
  const [openTime, setOpenTime] = useState<string>();
  const isTiedToAlarm = useSelector(getSecurityState)?.enableMimicMode ?? false;
  const hasHue = useSelector(hasHueLights);
  const { enabled, isLongEnough, bulbs, change, chooseBulbs } = settings;
  return (
    <>
      <Alert />
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Closable reason={useSelector(getMissingRight)} name={messages.headingSetting}>
          <WidthContainer>
            <SingleLineToggle
              text={messages.headingSetting}
              a11yMessage={messages.mimicModeA11yToggle}
              isToggleActive={enabled}
              onPress={() => change({ enabled: !enabled })}
              hasKeyline={false}
              qaName="mimic-mode-toggle"
            />
            <SectionTexts>
              <TextWithBold
                message={isTiedToAlarm ? messages.descriptionSettingKeepward : messages.descriptionSetting}
                baseText={TextRegular3}
                activeText={TextBold3}
              />
              {hasHue && <TextRegular3>{mimicModeMessages.descriptionHue}</TextRegular3>}
            </SectionTexts>
            <SelectDevices bulbs={bulbs} onBulbChange={chooseBulbs} />
            <Section>
              <SectionTexts>
                <SectionTitle>{messages.headingChooseTimes}</SectionTitle>
                <TextRegular3>{messages.headingChooseTimesDescription}</TextRegular3>
              </SectionTexts>
              {times.map(({ field, title }) => (
                <ProductControlTimePicker
                  key={field}
                  id={field}
                  title={title}
                  value={toMinutes(settings[field])}
                  open={setOpenTime}
                  close={() => setOpenTime(undefined)}
                  isExpanded={openTime === field}
                  onChange={(minutes) => change({ [field]: toTime(minutes) })}
                  hasKeyline={false}
                  qaName={`mimic-mode-${field}`}
                />
              ))}
              <View role="alert" style={!isLongEnough && styles.notice}>
                {!isLongEnough && (
                  <View ref={bringIntoSight}>
                    <WarningBox text={<TooShort />} noTitle showIcon />
                  </View>
                )}
              </View>
            </Section>
          </WidthContainer>
        </Closable>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  content: { paddingBottom: size.ss8 },
  notice: { padding: size.ss8 },
  reason: { gap: size.ss2 },
});
