/*
 * Shows either kind of picture in the caller's style: a React element is centred in a box that
 * clips what sticks out, and any other source goes to PictureView, scaled to fit.
 */
import { isValidElement } from "react";
import { type ImageStyle, StyleSheet, View, type ViewStyle } from "react-native";
import { PictureView } from "@/components/cached-image/picture-view";
import type { ChatPicture as Source } from "@/state/troubleshooting/chat-items";

interface ChatPictureProps {
  source: Source;
  style?: ViewStyle & ImageStyle;
}

/** A picture by its address, or a drawing. Either is shown whole. */
export const ChatPicture = ({ source, style }: ChatPictureProps) =>
  isValidElement(source) ? (
    <View style={[styles.drawing, style]}>{source}</View>
  ) : (
    <PictureView source={source} resizeMode="contain" style={style} />
  );

const styles = StyleSheet.create({
  drawing: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
