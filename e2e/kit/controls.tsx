import { type ComponentProps, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Button, CranberryIcon, DualButtons } from "@/components/button/button";
import { ButtonHighlight } from "@/components/button/button-highlight";
import { DisabledView } from "@/components/permissions/disabled-view";
import { CircleSnailLoadingIndicator } from "@/components/progress/circle-snail-loading-indicator";
import { DeterminedLinearSmall } from "@/components/progress/determined-linear-small";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { IndeterminateLinearIndicator } from "@/components/progress/indeterminate-linear-indicator";
import { ProgressBar } from "@/components/progress/progress-bar";
import { ProgressIcon } from "@/components/progress/progress-icon";
import { Screen } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { TextInput } from "@/components/text-input/text-input";
import { requestAlert } from "@/state/alerts/actions";
import { TextMedium2, TextRegular3 } from "@/theme/text";
import { selectors, size, theme } from "@/theme/theme";

const text = (defaultMessage: string) => ({ id: `kit.${defaultMessage}`, defaultMessage });
const SHORT = text("Kitchen");
const LONG = text("Keep the heating on until everybody has gone to bed");

const members = {
  Button,
  "Button.Secondary": Button.Secondary,
  "Button.Destructive": Button.Destructive,
  "Button.Flat": Button.Flat,
  "Button.Sapphire": Button.Sapphire,
  "Button.SemiTransparent": Button.SemiTransparent,
  CranberryIcon,
};

const states: Partial<ComponentProps<typeof Button>>[] = [
  {},
  { isLoading: true },
  { isDisabled: true },
  { icon: "HOME", isDotVisible: true },
];

const sizes: ComponentProps<typeof Button>[] = [
  { message: "Extra small", isXSmall: true },
  { message: "Extra small", isXSmall: true, isLoading: true },
  { message: "Compact", isXtraSmall: true },
  { message: "", isIconOnly: true, icon: "TICK_SIMPLE", a11yMessage: "Yes", isXSmall: true },
];

export const ButtonsSection = () => (
  <>
    {Object.entries(members).map(([name, Member]) => (
      <View key={name} style={name.endsWith("Transparent") && styles.dark}>
        {states.map((state, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
          <Member key={place} message={name} {...state} />
        ))}
      </View>
    ))}
    <Button message={LONG} isLoading />
    <View style={styles.row}>
      {sizes.map((props, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        <Button key={place} {...props} />
      ))}
    </View>
    <DualButtons firstButtonProps={{ message: "Cancel" }} secondButtonProps={{ message: "Try again" }} />
    <Button.SecondaryIconCranberryIcon
      secondaryButtonProps={{ message: "Stop alarm", icon: "CLOSE" }}
      cranberryButtonProps={{ message: "Call for help", icon: "EXCLAMATION" }}
    />
    <View style={styles.row}>
      <ButtonHighlight>
        <TextMedium2>{SHORT}</TextMedium2>
      </ButtonHighlight>
      <ButtonHighlight isDanger isXSmall>
        <TextMedium2>{SHORT}</TextMedium2>
      </ButtonHighlight>
    </View>
  </>
);

export const ProgressSection = () => (
  <>
    <View style={styles.row}>
      <IndeterminateCircularIndicator />
      <IndeterminateCircularIndicator size={50} />
      <CircleSnailLoadingIndicator color={theme.colors.cranberry} strokeWidth={1} size={18} />
      <ProgressIcon iconType="HEATING" />
    </View>
    <IndeterminateLinearIndicator />
    {[0, 0.4, 1].map((progress) => (
      <DeterminedLinearSmall key={progress} progress={progress} width={null} />
    ))}
    <ProgressBar progress={0.6} width={200} color={theme.colors.emerald} borderWidth={1} />
  </>
);

export const HeadersSection = () => (
  <>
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
    <View style={styles.dark}>
      <Header title="Over a picture" transparent light id="kit" />
    </View>
    <View style={styles.page}>
      <Screen title="A page" isCentered>
        <TextRegular3>{SHORT}</TextRegular3>
      </Screen>
    </View>
    <View style={styles.tile}>
      <DisabledView />
      <Button message="Not allowed" />
    </View>
  </>
);

export function FieldsSection() {
  const [name, setName] = useState("Downstairs");
  return (
    <>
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
    </>
  );
}

export function BannersSection() {
  const dispatch = useDispatch();
  const cta = [
    { type: "", label: text("Learn more"), onPress: (dismiss: (id: string) => void) => dismiss("") },
    { type: "", label: text("Learn more") },
  ];
  const show = () => {
    dispatch(requestAlert({ type: "ERROR", text: text("Sorry, something is not right. Please try again.") }));
    dispatch(
      requestAlert({
        title: text("Your hub is offline"),
        text: {
          ...text("Find out <a>what you can do</a> about it."),
          isInternalLink: true,
          linkHref: "help",
        },
        cta,
        dismissLabel: text("Not now"),
      }),
    );
  };
  return (
    <>
      <Alert />
      <Button message="Show alerts" onPress={show} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: size.ss6 },
  dark: { padding: size.ss4, backgroundColor: theme.colors.slate },
  page: { height: 300, borderWidth: 1, borderColor: theme.colors.stone },
  tile: { padding: size.ss4 },
});
