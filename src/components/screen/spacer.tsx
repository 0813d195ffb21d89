import { View } from "react-native";
import { size } from "@/theme/theme";

type Step = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12;

/** A vertical gap of one step of the spacing scale. */
export function Spacer({ size: step }: { size: Step }) {
  return <View style={{ height: size[`ss${step}`] }} />;
}
