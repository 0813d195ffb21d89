import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CtaBox } from "@/components/text/content-styles";
import { messages as listMessages } from "@/parts/automations/messages";
import { TrashItem } from "@/parts/schedule/trash-item";
import { SiriRow } from "@/parts/voice-shortcuts/siri-row";
import { attemptRemoveAction } from "@/state/automations/actions";
import type { ExtendedForm } from "@/state/automations/form-types";
import { QUICK_ACTION } from "@/state/automations/quick-actions";
import { getIsHubTavik1 } from "@/state/devices/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium5 } from "@/theme/text";
import { size } from "@/theme/theme";
import { actionsMessages } from "../messages";
import type { getAvailableAttributeTypes } from "./available-kinds";
import { EventSection } from "./event-section";
import { type SetCurrentScreen, screens } from "./inner-screens";
import { editorMessages } from "./messages";

interface SummaryProps {
  form: ExtendedForm;
  canBeSaved: boolean;
  availableTypes: ReturnType<typeof getAvailableAttributeTypes>;
  /** The event from which the user comes back. */
  lastEdited?: string;
  isModal: boolean;
  setCurrentScreen: SetCurrentScreen;
  /** Asks first, while there is something to lose. */
  onClose: () => void;
  /** Leaves the form behind. */
  onRemoved: () => void;
}

/** All events of an automation, and the way on to its name. */
export function Summary(props: SummaryProps) {
  const { form, canBeSaved, availableTypes, lastEdited, isModal, setCurrentScreen, onClose, onRemoved } =
    props;
  const { id, name } = form;
  const dispatch = useDispatch();
  const isHubTavik1 = useStored(getIsHubTavik1);
  const isQuickAction = form.when[0]?.type === QUICK_ACTION;
  useBackControl(onClose);
  const section = { isHubTavik1, lastEdited, onPress: setCurrentScreen };
  const remove = (actionId: string) => {
    dispatch(attemptRemoveAction(actionId));
    onRemoved();
  };
  return (
    <Container>
      <Header
        title={id ? editorMessages.editAction : editorMessages.newAction}
        a11yFocusOnTitle
        backAction={onClose}
        backIcon={isModal ? "CLOSE" : "BACK"}
        hideSettings
        renderRightAlignedIcon={() =>
          id && (
            <TrashItem
              a11yMessage={{ ...listMessages.removeAction, values: { name } }}
              title={{ ...listMessages.removeActionTitle, values: { name } }}
              description={isQuickAction ? listMessages.removeQuickActionText : listMessages.removeActionText}
              onDelete={() => remove(id)}
            />
          )
        }
      />
      <Alert />
      <ScrollView style={styles.page} contentContainerStyle={styles.column}>
        <WidthContainer>
          <TextMedium5 style={styles.name}>{name}</TextMedium5>
          <EventSection
            {...section}
            type="when"
            title={actionsMessages.whenTitle}
            a11yHint={editorMessages.whenHint}
            items={form.when}
          />
          <EventSection
            {...section}
            type="while"
            title={actionsMessages.whileTitle}
            a11yHint={editorMessages.whileHint}
            items={form.while}
            availableAttributeTypes={availableTypes.while}
          />
          <EventSection
            {...section}
            type="then"
            title={actionsMessages.thenTitle}
            a11yHint={editorMessages.thenHint}
            items={form.then}
            availableAttributeTypes={availableTypes.then}
          />
          {id && isQuickAction && (
            <View style={styles.phrase}>
              <SiriRow actionId={id} />
            </View>
          )}
        </WidthContainer>
      </ScrollView>
      <ButtonGradientOverlay>
        <CtaBox>
          <Button
            message={editorMessages.next}
            a11yHint={a11yMessages.a11yContinue}
            isDisabled={!canBeSaved}
            onPress={() => setCurrentScreen(screens.NAME_ACTION)}
            hasNoMargin
            qaName="next"
          />
        </CtaBox>
      </ButtonGradientOverlay>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** Its end stays clear of the button. */
  column: { paddingBottom: 96 },
  name: { paddingTop: size.ss5, paddingHorizontal: size.ss8 },
  phrase: { paddingTop: size.ss8, paddingHorizontal: size.ss8 },
});
