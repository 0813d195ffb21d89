import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useStore } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { WidthContainer } from "@/components/screen/width-container";
import type { ItemState } from "@/nodes/types";
import { ReadFirst } from "@/parts/read-first/read-first";
import { decorateCameraNodes } from "@/state/cameras/decorate-camera-nodes";
import { getCameraSetting } from "@/state/cameras/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/** The keyline between two sections. */
export const Spacer = () => <View style={styles.spacer} />;

/** Heads a section. */
export const SectionIntro = ({ title, text }: { title: MessageDescriptor; text: MessageDescriptor }) => (
  <View style={styles.title}>
    <TextMedium3 role="heading">{title}</TextMedium3>
    <TextRegular2 style={styles.pale}>{text}</TextRegular2>
  </View>
);

/** Explains the row above it. */
export const RowExplanation = ({ children }: { children: MessageDescriptor }) => (
  <TextRegular2 style={[styles.explanation, styles.pale]}>{children}</TextRegular2>
);

interface CameraSettingsPageProps {
  id: string;
  children: ReactNode;
}

const isKnown = (state: RootState, id: string, setting: keyof ItemState) =>
  getCameraSetting(state, id, setting) !== undefined;

/** Shows settings once the camera's service has told the document that holds the given one. */
export function OnceKnown({ id, setting, children }: CameraSettingsPageProps & { setting: keyof ItemState }) {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const store = useStore<RootState>();
  const read = async () => {
    await dispatch(decorateCameraNodes(getCurrentHomeId(store.getState()), true, id));
    return isKnown(store.getState(), id, setting);
  };
  return useStored(isKnown, id, setting) ? children : <ReadFirst read={read}>{children}</ReadFirst>;
}

/** A page of a camera's settings. */
export const CameraSettingsPage = ({ id, children }: CameraSettingsPageProps) => (
  <ResponsiveContainer before={<Alert />}>
    <ScrollView style={styles.list}>
      <WidthContainer>
        <OnceKnown id={id} setting="mode">
          {children}
        </OnceKnown>
      </WidthContainer>
    </ScrollView>
  </ResponsiveContainer>
);

const styles = StyleSheet.create({
  list: { marginTop: size.ss5 },
  spacer: { height: size.ss1, marginLeft: size.ss8, backgroundColor: theme.colors.stone },
  title: { gap: size.ss2, paddingTop: size.ss6, paddingHorizontal: size.ss8 },
  explanation: {
    paddingHorizontal: size.ss8,
    paddingBottom: size.ss6,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
  },
  pale: { color: theme.colors.evening },
});
