import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import type { ProductItem } from "@/nodes/types";
import { opens } from "@/phone/launch-press";
import { onCellShortPress } from "@/state/dashboard/actions";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextMedium3, TextRegular2, useLines } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { ProductIcon } from "../product-icon";
import { canToggle, ProductToggle } from "./product-toggle";

/** What every block is given. */
export interface BlockProps {
  product: ProductItem;
  name: string;
}

interface ProductBlockTemplateProps extends BlockProps {
  /** The status line. */
  description?: string | MessageDescriptor;
  iconType: IconType;
  active?: boolean;
  online?: boolean;
  showAlertIcon?: boolean;
  /** Stands in the alert icon, which shows for it also by itself. */
  showAlertCount?: number;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  testID?: string;
  /** Stands at the right end. */
  children?: ReactNode;
}

/** The frame of every product in the list: icon, name, one status line and, where there is one, its switch. */
export function ProductBlockTemplate(props: ProductBlockTemplateProps) {
  const { product, name, description, iconType, active = false, online = true, children } = props;
  const { a11yMessage = [name, description] } = props;
  const { a11yHint = { ...a11yMessages.a11yProductPage, values: { productName: name } } } = props;
  const hasToggle = online && canToggle(product);
  const dispatch = useDispatch();
  const lines = useLines(1);
  const open = () => dispatch(onCellShortPress({ customisationId: product.id, deviceType: product.type }));
  return (
    <View style={styles.block}>
      <Touchable
        a11y={{ label: a11yMessage, hint: a11yHint, role: "button" }}
        qa={["dashboard", name]}
        testID={props.testID}
        {...opens(product.id)}
        onPress={open}
        style={({ pressed }) => [styles.link, hasToggle && styles.besideToggle, pressed && styles.held]}
      >
        <View style={styles.icon}>
          <ProductIcon
            type={iconType}
            alwaysOnWhiteBackground
            online={online}
            isActive={active}
            showAlert={props.showAlertIcon}
            showAlertCount={props.showAlertCount}
          />
        </View>
        <View style={styles.texts}>
          <TextMedium3 numberOfLines={lines}>{name}</TextMedium3>
          {Boolean(description) && <TextRegular2 style={styles.description}>{description}</TextRegular2>}
        </View>
        {children}
      </Touchable>
      {hasToggle && <ProductToggle product={product} name={name} />}
    </View>
  );
}

export const LEAST_HEIGHT = 72;

const styles = StyleSheet.create({
  block: {
    flexDirection: "row",
    alignItems: "center",
    paddingRight: size.ss8,
    backgroundColor: theme.colors.white,
    ...css({ overflow: "clip" }),
  },
  link: {
    flex: 1,
    minWidth: 0,
    minHeight: LEAST_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss6,
    paddingVertical: size.ss4,
    paddingLeft: size.ss8,
  },
  besideToggle: { paddingRight: size.ss6 },
  /** The shadow colours the rest of the row, on which the switch stands. */
  held: {
    backgroundColor: theme.colors.lightGrey,
    boxShadow: `${size.ss12 * 2}px 0 0 ${theme.colors.lightGrey}`,
  },
  icon: { padding: size.ss4, borderRadius: 9999, backgroundColor: theme.colors.chalk },
  texts: { flex: 1, minWidth: 0, gap: size.ss1 },
  description: { color: theme.colors.evening },
});
