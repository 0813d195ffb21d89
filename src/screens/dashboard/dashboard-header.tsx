import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { BackButton } from "@/components/screen/back-button";
import { useBackControl } from "@/components/screen/back-handler";
import { HEADER_HEIGHT } from "@/components/screen/header-height";
import { LastUpdated } from "@/components/screen/last-updated";
import { NavigationMenuIcon } from "@/parts/navigation-menu/navigation-menu-icon";
import { logOutRN } from "@/state/application/actions";
import { getIsSimplifiedView } from "@/state/application/selectors";
import { displayAllProducts } from "@/state/dashboard/actions";
import { messages } from "@/state/dashboard/messages";
import { getIsShowingAllProducts } from "@/state/dashboard/selectors";
import { endDemoMode } from "@/state/demo-mode/actions";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getCurrentHomeId, getCurrentHomeName } from "@/state/homes/selectors";
import { useHomeName } from "@/state/homes/use-home-name";
import { TextMedium3Center, useLines } from "@/theme/text";
import { size } from "@/theme/theme";
import { headerMessages } from "./header-messages";
import { ModeSwitcher } from "./mode-switcher";

const headingLevel = (level: string) => ({ ...headerMessages.headingLevel, values: { level } });
const CURRENT_SCREEN = [a11yMessages.a11yCurrentScreen, messages.title];

/** A visit of the sample home ends where it began. */
function DemoModeHeader() {
  const dispatch = useDispatch();
  const leave = () => {
    dispatch(endDemoMode());
    dispatch(logOutRN());
  };
  useBackControl(leave);
  return (
    <View style={[styles.header, styles.demo]}>
      <View style={styles.back}>
        <BackButton onPress={leave} />
      </View>
      <View style={styles.centre}>
        <TextMedium3Center role="heading">{headerMessages.demo}</TextMedium3Center>
      </View>
    </View>
  );
}

function DefaultHeader() {
  const dispatch = useDispatch();
  const homeName = useHomeName(useSelector(getCurrentHomeId), useSelector(getCurrentHomeName));
  const isShowingAllProducts = useSelector(getIsShowingAllProducts);
  const isListViewOnly = useSelector(getIsSimplifiedView);
  const { key, ...title } = getA11yQAProps({ label: homeName, hint: headingLevel("1") }, "title");
  return (
    <View style={styles.header}>
      <View style={styles.end}>
        <NavigationMenuIcon a11yFocusOnMount additionalA11yLabel={CURRENT_SCREEN} />
      </View>
      <View style={styles.centre}>
        <TextMedium3Center key={key} {...title} role="heading" aria-level={1} numberOfLines={useLines(1)}>
          {homeName}
        </TextMedium3Center>
        <LastUpdated a11yHint={headingLevel("2")} />
      </View>
      <View style={styles.end}>
        {!isListViewOnly && (
          <ModeSwitcher
            displayingListView={isShowingAllProducts}
            onPress={() => dispatch(displayAllProducts(!isShowingAllProducts))}
          />
        )}
      </View>
    </View>
  );
}

/** Names the home, and switches between grid and list. */
export const DashboardHeader = () => (useSelector(getIsDemoMode) ? <DemoModeHeader /> : <DefaultHeader />);

const END_WIDTH = 60;

const styles = StyleSheet.create({
  header: {
    minHeight: HEADER_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: size.ss4,
    pointerEvents: "box-none",
  },
  demo: { paddingRight: END_WIDTH },
  back: { marginLeft: size.ss4, marginRight: 33 },
  end: { width: END_WIDTH, alignItems: "center", pointerEvents: "box-none" },
  centre: {
    flex: 1,
    minWidth: 0,
    alignItems: "center",
    paddingVertical: size.ss2,
    pointerEvents: "box-none",
  },
});
