import { useLayoutEffect } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { HOME_EDIT_SOS } from "@/api/rights";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { SubText } from "@/components/base-cell/cell-texts";
import { TitleLongBodyIcon } from "@/components/base-cell/text-layouts";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { SECURITY_MODES } from "@/nodes/alarm/security-state";
import { fetchCircles } from "@/state/homes/actions";
import { getHomePermissionKey } from "@/state/permissions/selectors";
import { refreshSecurity } from "@/state/security/actions";
import { getPeople } from "@/state/security/people-actions";
import { getArePeopleToldKnown, getCircleUserNamesForHomeMode } from "@/state/security/people-selectors";
import { getIsRefreshing, getSecurityState } from "@/state/security/selectors";
import { getResponders } from "@/state/security/task-selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import { NotReady } from "../not-ready";
import { sosMessages as messages } from "../settings-messages";
import { eventScreens } from "../tracking";
import { listValuesLabel } from "./list-values-label";

const SOS = { mode: SECURITY_MODES.sos };
const openDetails = () => void corvelNavigate.push(screenIds.securityDetailKeypadSosSettings);

/** Who and what answers a call for help. */
function useAnswer() {
  const deviceNames = useStored(getResponders, SOS).map(({ name }) => name);
  const arePeopleKnown = useSelector(getArePeopleToldKnown);
  const peopleNames = useStored(getCircleUserNamesForHomeMode, SOS) ?? [];
  const devicesPrefix = formatMessage(messages.keypadSOSSettingsThenDevicesSubtitle, {
    device: deviceNames.length,
  });
  const peoplePrefix = formatMessage(messages.keypadSOSSettingsThenSubtitle, { person: peopleNames.length });
  const everybody = formatMessage(messages.keypadSOSSettingsEverybodyNotified);
  const told = peopleNames.length > 0 ? peopleNames : [everybody];
  const andString = formatMessage(messages.and);
  return {
    body: [
      listValuesLabel({ values: deviceNames, prefix: devicesPrefix, andString }),
      " ",
      arePeopleKnown && (
        <SubText key="people" style={styles.ownLine}>
          {listValuesLabel({ values: told, prefix: peoplePrefix, andString })}
        </SubText>
      ),
    ],
    spoken: [
      formatMessage(messages.a11yKeypadSOSSettingsThenTitle),
      devicesPrefix,
      deviceNames.join(","),
      ...(arePeopleKnown ? [peoplePrefix, told.join(",")] : []),
      formatMessage(messages.a11yKeypadSOSSettingsThenHint),
    ].join(", "),
  };
}

function Boxes() {
  const { body, spoken } = useAnswer();
  const right = useStored((state) => getHomePermissionKey(state, HOME_EDIT_SOS));
  return (
    <ScrollView>
      <WidthContainer style={styles.boxes}>
        <View style={styles.box}>
          <TitleLongBodyIcon
            title={messages.keypadSOSSettingsWhenTitle}
            body={messages.keypadSOSSettingsWhenSubtitle}
            isTransparent
            keyline="BLANK"
          />
        </View>
        <PermissionsAwareFeature
          permission={right}
          render={(isAllowed) => (
            <View style={styles.box}>
              <TitleLongBodyIcon
                title={messages.keypadSOSSettingsThenTitle}
                body={body}
                icon={isAllowed ? "FORWARD" : undefined}
                onPress={isAllowed ? openDetails : undefined}
                a11yMessage={spoken}
                isTransparent
                keyline="BLANK"
              />
            </View>
          )}
        />
      </WidthContainer>
    </ScrollView>
  );
}

/** What happens when somebody presses SOS on the keypad. */
export function KeypadSosSettings() {
  const dispatch = useDispatch();
  const isRefreshing = useSelector(getIsRefreshing);
  const isKnown = useSelector(getSecurityState) !== undefined;
  // Any later, what the home held before would show for a moment.
  useLayoutEffect(() => {
    dispatch(refreshSecurity({ full: false }));
    dispatch(getPeople());
    dispatch(fetchCircles());
  }, [dispatch]);
  useTrackView(eventScreens.settingsSOS);
  return (
    <Screen title={messages.keypadSOSSettings} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <Alert />
      {isRefreshing && (
        <View style={styles.waiting}>
          <IndeterminateCircularIndicator color={theme.colors.slate} thickness={2} />
        </View>
      )}
      {!isRefreshing && (isKnown ? <Boxes /> : <NotReady />)}
    </Screen>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: "center", justifyContent: "center" },
  boxes: { padding: size.ss8, gap: size.ss6 },
  ownLine: css({ display: "block" }),
  box: { borderWidth: 2, borderColor: theme.colors.stone, borderRadius: size.br2, overflow: "hidden" },
});
