import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { useUnsavedChanges } from "@/components/screen/use-unsaved-changes";
import { LoadingActivity } from "@/components/status/loading-activity";
import { CtaBox } from "@/components/text/content-styles";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { typeNames } from "@/nodes/profile";
import { useLatestPictures } from "@/parts/camera-events/use-latest-pictures";
import { NotRead } from "@/parts/read-first/not-read";
import type { SecurityDevice } from "@/state/security/settings-selectors";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { findModeObject } from "../modes";
import { getZoneTitle } from "../tiles/sections";
import { AlarmPage } from "./alarm-page";
import { modeSettingsMessages as messages } from "./messages";
import { ProductLine } from "./product-line";
import { SirenTooltip } from "./tips";
import { useEditRight } from "./use-edit-right";
import { useResponse } from "./use-response";
import { UserItem } from "./user-item";

const isCamera = ({ type }: SecurityDevice) => type === typeNames.CORVEL_CAMERA;

/** What sounds or lights up when the alarm goes off in a mode, and who is told. */
export function SecurityResponse({ mode }: { mode: SecurityMode }) {
  const response = useResponse(mode);
  const { zones, people, isTold, isSaving, hasChanges, add, remove } = response;
  const { isAllowed, reason, guard, style } = useEditRight(mode);
  const goBack = useUnsavedChanges(hasChanges);
  useLatestPictures();
  const drawLine = (device: SecurityDevice) => (
    <ProductLine
      key={device.id}
      securityDevice={device}
      onAddAction={guard(add)}
      onRemoveAction={guard(remove)}
      isDisabled={isSaving}
      isRespondWithDevice={!reason}
    />
  );
  const places = [...zones].flatMap(([zone, devices]) => {
    const others = devices.filter((device) => !isCamera(device));
    return others.length > 0 ? [[zone, others] as const] : [];
  });
  const cameras = [...zones.values()].flat().filter(isCamera);
  return (
    <AlarmPage
      title={messages.responseTitle}
      subtitle={findModeObject(mode).message}
      backAction={goBack}
      footer={
        isAllowed && (
          <CtaBox>
            <Button
              message={messages.save}
              isDisabled={!hasChanges}
              isLoading={isSaving}
              onPress={response.save}
              hasNoMargin
              qaName="save"
            />
          </CtaBox>
        )
      }
    >
      <View style={styles.intro}>
        <TextRegular3>{zones.size > 0 ? messages.responseIntro : messages.responseEmpty}</TextRegular3>
      </View>
      <View style={style}>
        {places.map(([zone, devices]) => (
          <View key={zone}>
            <CellSectionTitle>{getZoneTitle(zone)}</CellSectionTitle>
            {devices.map(drawLine)}
          </View>
        ))}
        {cameras.length > 0 && (
          <>
            <View style={styles.intro}>
              <SirenTooltip />
            </View>
            {cameras.map(drawLine)}
          </>
        )}
        <CellSectionTitle>{messages.people}</CellSectionTitle>
        {response.isKnown && (
          <>
            <View style={styles.underTitle}>
              <TextRegular3>{messages.peopleIntro}</TextRegular3>
            </View>
            {people.map((person) => (
              <UserItem
                key={person.id}
                item={person}
                isChecked={isTold(person.id)}
                isDisabled={isSaving}
                onPress={guard(() => response.togglePerson(person.id))}
              />
            ))}
          </>
        )}
      </View>
      {response.isMissing && <NotRead text={messages.peopleNotRead} onRetry={response.readAgain} />}
      {!response.isKnown && !response.isMissing && <LoadingActivity isOverlay={false} />}
    </AlarmPage>
  );
}

/** The same for whoever presses SOS on the keypad. */
export const DetailKeypadSosSettings = () => <SecurityResponse mode={SECURITY_MODES.sos} />;

const styles = StyleSheet.create({
  intro: { paddingTop: size.ss6, paddingHorizontal: size.ss8 },
  underTitle: { paddingVertical: size.ss2, paddingHorizontal: size.ss8 },
});
