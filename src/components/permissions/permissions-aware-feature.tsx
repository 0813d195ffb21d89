import { memo, type ReactNode, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { hasPermission, hasPermissionsDocument } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { DisabledView } from "./disabled-view";

export const permissionMessages = defineMessages({
  noRight: {
    id: "permissions.no-right",
    defaultMessage: "Only those who manage this home can do this.",
  },
  unknownRights: {
    id: "permissions.unknown-rights",
    defaultMessage: "We don't know yet what you may change in this home. Please try again in a moment.",
  },
});

interface FeatureProps {
  /** The right that it takes. Without one it is always allowed. */
  permission?: string;
  /** Decides for itself what is drawn with and without the right. */
  render?: (isAllowed: boolean) => ReactNode;
  children?: ReactNode;
}

interface Facts {
  /** It is known what the user may do. Until then everything counts as allowed. */
  isReady: boolean;
  hasPermission: boolean;
  /** Whether a feature that counts as denied is so only because the rights aren't known yet. */
  isUnknown?: boolean;
}

export const PermissionsAwareFeature = memo(function PermissionsAwareFeature(props: FeatureProps & Facts) {
  const { permission, render, children, isReady, isUnknown = false } = props;
  const isDenied = Boolean(permission) && isReady && !props.hasPermission;
  const content = useRef<View>(null);
  const [name, setName] = useState("");
  // What it covers isn't read, so the cover speaks for it.
  useLayoutEffect(() => {
    const element = content.current as unknown as HTMLElement | null;
    if (!isDenied || !element) return;
    const named =
      element.querySelector("[role=heading], h1, h2, h3") ?? element.querySelector("[aria-label]");
    setName(named?.getAttribute("aria-label") || (named ?? element).textContent || "");
  }, [isDenied]);
  if (render) return render(isReady && props.hasPermission);
  return (
    <>
      {isDenied && (
        <DisabledView
          name={name}
          reason={isUnknown ? permissionMessages.unknownRights : permissionMessages.noRight}
        />
      )}
      <View ref={content} style={styles.content} {...{ inert: isDenied }}>
        {children}
      </View>
    </>
  );
});

/** A feature as the signed-in user's rights in the current home allow it. */
export default function ConnectedPermissionsAwareFeature(props: FeatureProps) {
  const { permission = "" } = props;
  const isReady = useSelector(hasPermissionsDocument);
  const isHeld = useStored((state) => permission !== "" && hasPermission(state, permission));
  return <PermissionsAwareFeature {...props} isReady={isReady} hasPermission={isHeld} />;
}

/** Takes no part in the layout. */
const styles = StyleSheet.create({ content: { display: "contents" } });
