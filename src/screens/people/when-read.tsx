import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { LoadingActivity } from "@/components/status/loading-activity";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { peopleMessages } from "./messages";

interface WhenReadProps {
  isKnown: boolean;
  hasFailed: boolean;
  /** What is told when it can't be read. */
  failure: MessageDescriptor;
  onTryAgain: () => void;
  children: ReactNode;
}

/** Shows the content once it is known, and until then that it is on its way, or how to ask for it again. */
export function WhenRead({ isKnown, hasFailed, failure, onTryAgain, children }: WhenReadProps) {
  if (isKnown) return children;
  if (!hasFailed) return <LoadingActivity isOverlay={false} />;
  return (
    <View style={styles.notice}>
      <TextRegular3Center>{failure}</TextRegular3Center>
      <Button message={peopleMessages.tryAgain} onPress={onTryAgain} />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { gap: size.ss6, padding: size.ss8 } });
