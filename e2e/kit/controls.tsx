/*
 * Lays out the buttons, progress indicators, headers, fields and banners of the app, a section for
 * each, with the variants that are easily broken: long texts, loading, disabled and erroneous
 * states. Most samples are plain props. The drawer and some fields keep their value in local
 * state, so that they can be used by hand. The banners go the app's own way instead: a press
 * dispatches a request to the surrounding store, and the Alert and Toaster drawn beside the
 * buttons are there to show it.
 */
import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { AlertBody } from "@/components/alert/alert-body";
import { CTAs } from "@/components/alert/ctas";
import { BaseButton } from "@/components/button/base-button";
import { Button, CranberryIcon, DualButtons } from "@/components/button/button";
import { ButtonHighlight } from "@/components/button/button-highlight";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { FloatingActionButton } from "@/components/controls/floating-action-button";
import { Drawer } from "@/components/drawer/drawer";
import { DisabledView } from "@/components/permissions/disabled-view";
import { PinInput } from "@/components/pin-input/pin-input";
import { CircleSnailLoadingIndicator } from "@/components/progress/circle-snail-loading-indicator";
import { DeterminedLinearSmall } from "@/components/progress/determined-linear-small";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { IndeterminateLinearIndicator } from "@/components/progress/indeterminate-linear-indicator";
import { LinearProgress } from "@/components/progress/linear-progress";
import { ProgressIcon } from "@/components/progress/progress-icon";
import { BackButton } from "@/components/screen/back-button";
import { LastUpdated } from "@/components/screen/last-updated";
import { Screen } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { SettingsButton } from "@/components/screen/settings-button";
import { TextInput } from "@/components/text-input/text-input";
import { TextInputIcon } from "@/components/text-input/text-input-icon";
import { Toast } from "@/components/toast/toast";
import { Toaster } from "@/components/toast/toaster";
import { screenIds } from "@/navigation/screen-ids";
import { requestAlert, requestToast } from "@/state/alerts/actions";
import { TextMedium2, TextRegular3 } from "@/theme/text";
import { selectors, size, theme } from "@/theme/theme";
import { Sample } from "./sample";

/**
 * Makes a message descriptor whose id comes from its text, as in "kit.Kitchen". The same text
 * gives the same id, so "Learn more" can be used twice without a clash.
 */
const text = (defaultMessage: string) => ({ id: `kit.${defaultMessage}`, defaultMessage });
const SHORT = text("Kitchen");
/**
 * Long enough to show how a part wraps or cuts a text that doesn't fit on one line.
 */
const LONG = text("Keep the heating on until everybody has gone to bed");

/**
 * The key serves as title of the sample and as text on the button, so it should be the name by
 * which the component is used in code. Its ending matters too: one that ends in "Transparent" is
 * shown on a dark ground.
 */
const members = {
  Button,
  "Button.Secondary": Button.Secondary,
  "Button.Destructive": Button.Destructive,
  "Button.Flat": Button.Flat,
  "Button.Sapphire": Button.Sapphire,
  "Button.SemiTransparent": Button.SemiTransparent,
  CranberryIcon,
};

/**
 * Partial, because the message is added where they are drawn. They are spread after it, so a state
 * with a message of its own would replace the name. Seven members in four states give 28 buttons.
 */
const states: Partial<ComponentProps<typeof Button>>[] = [
  {},
  { isLoading: true },
  { isDisabled: true },
  { icon: "HOME", isDotVisible: true },
];

/**
 * Complete props, unlike the states above. Two of them share a message, so the message couldn't
 * serve as key. The one with an icon alone has no text to be read out, which is why it brings an
 * a11yMessage.
 */
const sizes: ComponentProps<typeof Button>[] = [
  { message: "Extra small", isXSmall: true },
  { message: "Extra small", isXSmall: true, isLoading: true },
  { message: "Compact", isXtraSmall: true },
  { message: "", isIconOnly: true, icon: "TICK_SIMPLE", a11yMessage: "Yes", isXSmall: true },
];

/**
 * Goes through the members in the order in which they are written, and draws every state of one in
 * a sample of its own. The sizes follow apart from that, since they don't depend on the kind of
 * button. The floating button and the gradient overlay are put in tiles, whose fixed height and
 * clipping keep them within their sample.
 */
export const ButtonsSection = () => (
  <>
    {Object.entries(members).map(([name, Member]) => (
      <Sample key={name} of={Button} title={name} isDark={name.endsWith("Transparent")}>
        {states.map((state, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
          <Member key={place} message={name} {...state} />
        ))}
      </Sample>
    ))}
    <Sample of={[Button, BaseButton]} title="Sizes">
      <Button message={LONG} isLoading />
      <View style={styles.row}>
        {sizes.map((props, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
          <Button key={place} {...props} />
        ))}
      </View>
    </Sample>
    <Sample of={DualButtons} title="DualButtons, Button.SecondaryIconCranberryIcon">
      <DualButtons firstButtonProps={{ message: "Cancel" }} secondButtonProps={{ message: "Try again" }} />
      <Button.SecondaryIconCranberryIcon
        secondaryButtonProps={{ message: "Stop alarm", icon: "CLOSE" }}
        cranberryButtonProps={{ message: "Call for help", icon: "EXCLAMATION" }}
      />
    </Sample>
    <Sample of={ButtonHighlight}>
      <View style={styles.row}>
        <ButtonHighlight>
          <TextMedium2>{SHORT}</TextMedium2>
        </ButtonHighlight>
        <ButtonHighlight isDanger isXSmall>
          <TextMedium2>{SHORT}</TextMedium2>
        </ButtonHighlight>
      </View>
    </Sample>
    <Sample of={FloatingActionButton}>
      <View style={styles.tile}>
        <FloatingActionButton a11yMessage="Add" />
      </View>
    </Sample>
    <Sample of={ButtonGradientOverlay}>
      <View style={styles.tile}>
        <TextRegular3>{LONG}</TextRegular3>
        <TextRegular3>{LONG}</TextRegular3>
        <ButtonGradientOverlay>
          <Button message="Save" />
        </ButtonGradientOverlay>
      </View>
    </Sample>
  </>
);

/**
 * The small bar is drawn at both ends of its range and once between, as empty and full bars are
 * the cases that go wrong first. The numbers are also the keys, so they have to differ. The last
 * bar is given 0.6 of a width of 200, which is 120.
 */
export const ProgressSection = () => (
  <>
    <Sample of={IndeterminateCircularIndicator}>
      <View style={styles.row}>
        <IndeterminateCircularIndicator />
        <IndeterminateCircularIndicator size={50} />
      </View>
    </Sample>
    <Sample of={CircleSnailLoadingIndicator}>
      <CircleSnailLoadingIndicator color={theme.colors.cranberry} strokeWidth={1} size={18} />
    </Sample>
    <Sample of={ProgressIcon}>
      <ProgressIcon iconType="HEATING" />
    </Sample>
    <Sample of={IndeterminateLinearIndicator}>
      <IndeterminateLinearIndicator />
    </Sample>
    <Sample of={DeterminedLinearSmall}>
      {[0, 0.4, 1].map((progress) => (
        <DeterminedLinearSmall key={progress} progress={progress} width={null} />
      ))}
    </Sample>
    <Sample of={LinearProgress}>
      <LinearProgress progress={0.6} width={200} color={theme.colors.emerald} borderWidth={1} />
    </Sample>
  </>
);

/**
 * The headers differ in which icons, badge and subtitle they have, and one has a title too long
 * for its line. A whole Screen is put in a box of fixed height, as it would have no bounds in a
 * list of samples. DisabledView shares a View with a button, so that its effect on what lies
 * beside it can be seen.
 */
export const HeadersSection = () => (
  <>
    <Sample of={[Header, BackButton, SettingsButton, LastUpdated]}>
      <Header title="Downstairs" id="kit" showLastUpdated a11yFocusOnTitle />
      <Header
        title="Report"
        subtitle="12 May"
        hideSettings
        isUpdateBadgeVisible
        rightIcon="INFO"
        backIcon="CLOSE"
      />
      <Header title="Settings with an update" id="kit" isUpdateBadgeVisible color={selectors.chalk} />
      <Header title={LONG} hideBackButton rightIcon="INFO" id="kit" />
    </Sample>
    <Sample of={Header} title="Header over a picture" isDark>
      <Header title="Over a picture" transparent light id="kit" />
    </Sample>
    <Sample of={Screen}>
      <View style={styles.page}>
        <Screen title="A page" isCentered>
          <TextRegular3>{SHORT}</TextRegular3>
        </Screen>
      </View>
    </Sample>
    <Sample of={DisabledView}>
      <View>
        <DisabledView />
        <Button message="Not allowed" />
      </View>
    </Sample>
    <Sample of={Drawer}>
      <OpenedDrawer />
    </Sample>
  </>
);

/**
 * A component of its own, because the drawer needs state and HeadersSection has none.
 */
function OpenedDrawer() {
  // Starts closed. The button opens the drawer, and the drawer asks through onHide to be closed
  // again; without that answer it would stay open.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={styles.page}>
      <Button message="Open" onPress={() => setIsOpen(true)} />
      <Drawer isVisible={isOpen} onHide={() => setIsOpen(false)} width={240}>
        <TextRegular3>{LONG}</TextRegular3>
      </Drawer>
    </View>
  );
}

export function FieldsSection() {
  // Ten of the 20 characters allowed, so the counter has something to show and there is room to
  // type. The fields with a defaultValue keep their text themselves and need no state here.
  const [name, setName] = useState("Downstairs");
  // Two of four digits, which shows filled and empty boxes side by side. The second input is given
  // no value, just its error.
  const [pin, setPin] = useState("12");
  return (
    <>
      <Sample of={[TextInput, TextInputIcon]}>
        <TextInput label="Name" value={name} onChangeText={setName} maxLength={20} showCharacterCount />
        <TextInput label="Password" defaultValue="secret" isTextObscured />
        <TextInput
          label="E-mail"
          defaultValue="somebody"
          keyboardType="email-address"
          error="This is no e-mail address. Please check it once more."
          maxLength={50}
          showCharacterCount
        />
        <TextInput placeholder="Without a label" a11yMessage="Search" />
        <TextInput label="Read only" value="Can't be changed" editable={false} />
      </Sample>
      <Sample of={PinInput}>
        <PinInput inputFields={4} value={pin} onChange={setPin} a11yMessage="PIN" />
        <PinInput inputFields={6} error="This code is wrong. Please try again." a11yMessage="Code" />
      </Sample>
    </>
  );
}

export function BannersSection() {
  // Needs a store above this section, as the alerts and toasts are passed on through it.
  const dispatch = useDispatch();
  // The first action is handed a dismiss function and calls it; the second has no onPress, so the
  // case of an action without a handler is drawn too.
  const cta = [
    { type: "", label: text("Learn more"), onPress: (dismiss: (id: string) => void) => dismiss("") },
    { type: "", label: text("Learn more") },
  ];
  // Sends two alerts with one press: a plain error first, then one with a title, two actions and
  // its own label for dismissing. Together they show how a second alert is dealt with while the
  // first is there. The second text adds link details to its descriptor, and its <a> marks the
  // words that they belong to.
  const show = () => {
    dispatch(requestAlert({ type: "ERROR", text: text("Sorry, something is not right. Please try again.") }));
    dispatch(
      requestAlert({
        title: text("Your hub is offline"),
        text: {
          ...text("Find out <a>what you can do</a> about it."),
          isInternalLink: true,
          linkHref: screenIds.troubleshootingHeatingOrHubOffline,
          passProps: { productId: "hub" },
        },
        cta,
        dismissLabel: text("Not now"),
      }),
    );
  };
  // Returns the handler instead of dispatching at once, so it can be called while drawing. Both
  // toasts have the id "kit", so good and bad news pressed in turn are requests under the same id.
  const showToast = (isHappy: boolean) => () =>
    dispatch(
      requestToast({ id: "kit", message: isHappy ? "Saved" : "Not saved. Please try again.", isHappy }),
    );
  return (
    <>
      <Sample of={[Alert, AlertBody, CTAs]}>
        <Alert />
        <Button message="Show alerts" onPress={show} />
      </Sample>
      <Sample of={[Toaster, Toast]}>
        <Toaster />
        <Button message="Good news" onPress={showToast(true)} />
        <Button.Destructive message="Bad news" onPress={showToast(false)} />
      </Sample>
    </>
  );
}

/**
 * The fixed heights of page and tile stand in for a phone's screen, and whatever reaches beyond
 * them is cut off instead of covering the next sample. Rows wrap, so the buttons in them stay
 * visible on a narrow page.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: size.ss6 },
  page: { height: 300, borderWidth: 1, borderColor: theme.colors.stone, overflow: "hidden" },
  tile: { height: 160, overflow: "hidden" },
});
