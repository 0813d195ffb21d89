import { useRef, useState } from "react";
import { View, type ViewProps } from "react-native";
import { SCREEN_CONTENT_HEIGHT } from "@/components/layout/status-bar";
import { phoneProfile } from "@/phone/profile";

/** What stays free below it on a tablet. */
const TABLET_MARGIN = 100;

/** Fills the screen from its own top down. */
export function RelativeContainer({ style, onLayout, ...props }: ViewProps) {
  const box = useRef<View>(null);
  const [height, setHeight] = useState(0);
  const margin = phoneProfile.get().isTablet ? TABLET_MARGIN : 0;
  return (
    <View
      {...props}
      ref={box}
      onLayout={(event) => {
        box.current?.measureInWindow((_, top) => setHeight(SCREEN_CONTENT_HEIGHT - top - margin));
        onLayout?.(event);
      }}
      style={[style, { height }]}
    />
  );
}
