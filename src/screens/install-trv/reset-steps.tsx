/*
 * Lists the three steps of a reset, each a framed drawing with its title and text from the reset
 * messages. The height of the frame is settled once, when the module loads, and the drawings take
 * their size from it, so that they match in all three steps.
 */
import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { OrderedList } from "@/components/list/ordered-list";
import { ValveDrawing } from "@/parts/valves/drawings";
import { phoneProfile } from "@/phone/profile";
import { size, theme } from "@/theme/theme";
import { SetUpDrawing } from "./drawings";
import { resetHelpMessages as messages } from "./pairing-messages";

const HEIGHT = phoneProfile.get().isTablet ? 300 : 200;
/**
 * Leaves size.ss6 free above and below the drawing, which the frame centres. A tablet starts from
 * 300 and a phone from 200, so a new height needs no second change here.
 */
const DRAWING = HEIGHT - 2 * size.ss6;

const inFrame = (drawing: ReactElement) => <View style={styles.picture}>{drawing}</View>;

/** How a valve is brought back to what it was in its box. */
export const ResetSteps = () => (
  <OrderedList
    items={[
      {
        picture: inFrame(<ValveDrawing name="batteries" size={DRAWING} />),
        title: messages.batteriesTitle,
        subtitle: messages.batteriesText,
      },
      {
        picture: inFrame(<SetUpDrawing name="reset" size={DRAWING} />),
        title: messages.resetTitle,
        subtitle: messages.resetText,
      },
      {
        picture: inFrame(<SetUpDrawing name="restart" size={DRAWING} />),
        title: messages.restartTitle,
        subtitle: messages.restartText,
      },
    ]}
    isLight
  />
);

const styles = StyleSheet.create({
  picture: {
    height: HEIGHT,
    marginBottom: size.ss5,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
});
