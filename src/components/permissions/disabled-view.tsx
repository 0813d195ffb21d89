import { StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { css } from "@/theme/browser-styles";
import { theme } from "@/theme/theme";

/** Lies over the content of the view that it stands in: takes its touches and its focus, and is read as disabled. */
export const DisabledView = () => (
  <Touchable
    a11y={{ label: a11yMessages.a11yDisabled }}
    qa={["disabled-view"]}
    role="group"
    aria-disabled
    style={styles.cover}
  />
);

const styles = StyleSheet.create({
  cover: {
    position: "absolute",
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1,
    backgroundColor: theme.colors.transparentWhite,
    ...css({ cursor: "not-allowed" }),
  },
});
