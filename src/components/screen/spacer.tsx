import { View } from "react-native";
import { styleFor } from "@/components/base-cell/style-for";
import { size } from "@/theme/theme";

type Step = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12;

/** A vertical gap of one step of the spacing scale. */
export const Spacer = ({ size: step }: { size: Step }) => (
  <View style={styleFor("height", size[`ss${step}`])} />
);
export const HorizontalSpacer = ({ size: step }: { size: Step }) => (
  <View style={styleFor("width", size[`ss${step}`])} />
);
