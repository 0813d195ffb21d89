/*
 * Shows tabs, switches, sliders, progress indicators and a carousel, wired up as an owner would
 * use them. The sections for tabs, switches and the carousel keep the chosen index in their own
 * state: the component reports a choice through its callback, and the new state goes back in as a
 * prop or into a text beside it. The status section has no state. Two components called
 * `PulsingCircles` are in use, so one is imported as `Ripples`; captions are unaffected, since
 * `Sample` looks files up by the exported object and not by its local name.
 */
import { useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { Carousel } from "@/components/carousel/carousel";
import { WrapInCircle } from "@/components/controls/wrap-in-circle";
import { LoadingActivity } from "@/components/status/loading-activity";
import { ProgressSpinner, ProgressSpinnerWithIcon } from "@/components/status/progress-spinner";
import { PulsingCircles } from "@/components/status/pulsing-circles";
import { PulsingCircles as Ripples } from "@/components/status/ripples";
import * as statusStyles from "@/components/status/status-styles";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { StepSlider } from "@/components/step-slider/step-slider";
import { StepSliderLabel } from "@/components/step-slider/step-slider-label";
import { Switch } from "@/components/switch/switch";
import { SwitchSelector } from "@/components/switch-selector/switch-selector";
import { Tab } from "@/components/tabs/lockable-tabs";
import { TabContainer } from "@/components/tabs/tab-container";
import { TopTabBar } from "@/components/tabs/top-tab-bar";
import { Icon } from "@/icons/icon";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Sample } from "./sample";

const PARAGRAPH = "The heating learns how long your home takes to warm up, and starts early enough.";

/**
 * The index travels two ways: `page` is what the container last reported, and `currentTab` is what
 * the button last requested.
 */
export function TabsSection() {
  const [page, setPage] = useState(0);
  // Undefined until the button is first pressed, so at the start no particular tab is requested.
  // The button counts on from the reported page and wraps round: from index 1 it requests 2, and
  // from index 2 it requests `(2 + 1) % 3`, which is 0. The 3 has to match the number of titles
  // and of tabs. Its label adds one for the reader, so index 0 reads as page 1.
  const [currentTab, setCurrentTab] = useState<number>();
  return (
    <Sample of={[TabContainer, Tab, TopTabBar]}>
      <View style={styles.page}>
        <TabContainer
          tabTitles={["Control", "Schedule", "Actions"]}
          currentTab={currentTab}
          onTabChangeEnd={setPage}
          qaName="kit"
        >
          {["First", "Second", "Third"].map((name) => (
            <Tab key={name}>
              <ScrollView contentContainerStyle={styles.content}>
                <TextRegular3>{PARAGRAPH}</TextRegular3>
                <Button message={`${name} page`} />
                <TextRegular3>{PARAGRAPH}</TextRegular3>
                <TextRegular3>{PARAGRAPH}</TextRegular3>
              </ScrollView>
            </Tab>
          ))}
        </TabContainer>
      </View>
      <Button.Secondary
        message={`Go on from page ${page + 1}`}
        onPress={() => setCurrentTab((page + 1) % 3)}
      />
    </Sample>
  );
}

/**
 * Wraps each word in a message object under `name`; `Boost` gets the id `kit.mode.Boost`. The
 * order matters, as the selectors work with positions in this list.
 */
const modeData = ["Manual", "Schedule", "Boost", "Off"].map((text) => ({
  name: { id: `kit.mode.${text}`, defaultMessage: text },
}));

export function SwitchesSection() {
  // Starts at `Schedule`. Three selectors share this index, so a choice in either of the first two
  // moves the disabled one as well. The fourth is given -1, which is no position in `modeData`, to
  // show a selector with nothing chosen.
  const [mode, setMode] = useState(1);
  // Belongs to the large switch alone. The small ones get no `selectedIndex`, so their choice
  // isn't held in this section. The tabs made of icons have no visible words, which is why each
  // icon carries an accessibility label.
  const [tab, setTab] = useState(0);
  return (
    <>
      <Sample of={SwitchSelector}>
        <SwitchSelector modeData={modeData} activeIndex={mode} onPress={setMode} />
        <SwitchSelector modeData={modeData} activeIndex={mode} onPress={setMode} isLight isFullWidth />
        <SwitchSelector modeData={modeData} activeIndex={mode} isDisabled />
        <SwitchSelector modeData={modeData} activeIndex={-1} />
      </Sample>
      <Sample of={Switch}>
        <Switch tabs={["Day", "Week", "Month", "Year"]} selectedIndex={tab} onTabChange={setTab} />
        <View style={styles.row}>
          <Switch tabs={["kWh", "£"]} isSmall />
          <Switch
            isSmall
            tabs={[
              <Icon key="all" type="HEATING" accessibilityLabel="Combined" />,
              <Icon key="each" type="HOT_WATER" accessibilityLabel="Split" />,
            ]}
            // An owner that refuses every choice.
            onTabChange={(_, revert) => revert()}
          />
          <Switch tabs={["On", "Off"]} isSmall isDisabled />
        </View>
      </Sample>
      <Sample of={StepSlider}>
        <StepSlider value={3} />
        <StepSlider value={2} step={2} maximumValue={4} />
      </Sample>
      <Sample of={StepSliderLabel}>
        <StepSliderLabel value={10} step={5} maximumValue={20} label="%" />
      </Sample>
    </>
  );
}

/**
 * For `status-styles` the whole module namespace is passed as `of`. `Sample` matches such an
 * object against the file's complete set of exports, so one caption covers the four styled parts
 * used below it.
 */
export const StatusSection = () => (
  <>
    <Sample of={ProgressSpinner}>
      <View style={styles.row}>
        <ProgressSpinner />
        <ProgressSpinnerWithIcon icon="HEATING" />
      </View>
    </Sample>
    <Sample of={WrapInCircle}>
      <View style={styles.row}>
        <WrapInCircle color={theme.colors.chalk}>
          <Icon type="HOME" />
        </WrapInCircle>
      </View>
    </Sample>
    <Sample of={Ripples}>
      <Ripples
        containerSize={24}
        childrenSize={24}
        color={theme.colors.evening}
        rippleDiameterExtension={15}
        numberOfRipples={2}
        animate
      >
        <Icon type="HOT_WATER" />
      </Ripples>
    </Sample>
    <Sample of={PulsingCircles}>
      <PulsingCircles containerSize={200} childrenSize={64} color={theme.colors.emerald} animate>
        <Icon type="HOME" size="XXLARGE" />
      </PulsingCircles>
    </Sample>
    <Sample of={LoadingActivity}>
      <View style={styles.tile}>
        <TextMedium3>{PARAGRAPH}</TextMedium3>
        <LoadingActivity isTransparent message="Looking for your hub" />
      </View>
    </Sample>
    <Sample of={StatusCircle}>
      <View style={styles.row}>
        <StatusCircle />
        <StatusCircle type="ERROR" />
        <StatusCircle type="BLUETOOTH" />
        <StatusCircle type="EXCLAMATION" />
      </View>
    </Sample>
    <Sample of={statusStyles}>
      <statusStyles.Container>
        <statusStyles.IconCircle fill={theme.colors.chalk} stroke={theme.colors.stone}>
          <Icon type="HOME" size="XXLARGE" />
        </statusStyles.IconCircle>
        <statusStyles.Subtitle>{PARAGRAPH}</statusStyles.Subtitle>
        <statusStyles.SecondaryText>{PARAGRAPH}</statusStyles.SecondaryText>
      </statusStyles.Container>
    </Sample>
  </>
);

const cameras = ["Hall", "Garden", "Garage"];
/**
 * Paired with `cameras` by position: `Garden` at index 1 is violet. A fourth camera would need a
 * fourth colour, or its background would be undefined.
 */
const colours = [theme.colors.turquoise, theme.colors.violet, theme.colors.frost];

export function CarouselSection() {
  // Must start at the same index as the carousel's `firstIndex`; otherwise the name below would be
  // that of another camera until the first snap.
  const [camera, setCamera] = useState(1);
  // The ref keeps the function from the first render, so the carousel gets the same `renderItem`
  // when a snap changes `camera` and this section renders again. That works because the function
  // reads only its arguments and module constants. If it read `camera`, it would go on seeing the
  // value of the first render, which is 1.
  const renderItem = useRef(({ item, index }: { item: string; index: number }) => (
    <View style={[styles.camera, { backgroundColor: colours[index] }]}>
      <Button.SemiTransparent message={item} />
    </View>
  ));
  // An item takes 260 of the 320 in width, which leaves 60 for its neighbours to show in. Snapping
  // to index 2 sets `camera` to 2, and the text below becomes `Garage`.
  return (
    <Sample of={Carousel}>
      <Carousel
        data={cameras}
        renderItem={renderItem.current}
        width={320}
        itemWidth={260}
        firstIndex={1}
        onSnapToItem={setCamera}
      />
      <TextMedium3>{cameras[camera]}</TextMedium3>
    </Sample>
  );
}

/**
 * `page` has a fixed height because the scroll views inside the tabs need a bounded parent; in a
 * card that grows with its content they would have no limit to scroll within.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: size.ss8 },
  page: { height: 260, borderWidth: 1, borderColor: theme.colors.stone, overflow: "hidden" },
  content: { gap: size.ss5, padding: size.ss6 },
  tile: { minHeight: 160 },
  camera: { height: 160, margin: size.ss2, justifyContent: "center", borderRadius: size.br2 },
});
