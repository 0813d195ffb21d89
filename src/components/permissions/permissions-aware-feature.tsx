import { memo, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { hasPermission, hasPermissionsDocument } from "@/state/permissions/selectors";
import { useStored } from "@/state/use-stored";
import { DisabledView } from "./disabled-view";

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
}

export const PermissionsAwareFeature = memo(function PermissionsAwareFeature(props: FeatureProps & Facts) {
  const { permission, render, children, isReady } = props;
  if (render) return render(isReady && props.hasPermission);
  const isDenied = Boolean(permission) && isReady && !props.hasPermission;
  return (
    <>
      {isDenied && <DisabledView />}
      <View style={styles.content} {...{ inert: isDenied }}>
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
