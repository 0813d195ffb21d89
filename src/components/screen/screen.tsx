/*
 * Builds a full page from a header and the content below it. `Screen` puts the pieces together for
 * the usual case; `Container`, `Content` and `HeaderContainer` can also be used alone by pages
 * with another layout. `Screen` keeps the few props that concern the page and passes all others on
 * to the header.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewProps, type ViewStyle } from "react-native";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { styleFor } from "@/components/base-cell/style-for";
import { theme } from "@/theme/theme";
import { Header, type HeaderProps } from "./screen-header";

interface ContainerProps extends ViewProps {
  /**
   * Centres across the page in `Container`, but down the page in `Content`.
   */
  isCentered?: boolean;
}

/** A white page as high as the screen. */
export const Container = ({ isCentered = false, style, ...props }: ContainerProps) => (
  <View {...props} style={[styles.page, isCentered && styles.centredAcross, style]} />
);

interface ContentProps extends ContainerProps {
  /**
   * Where children stand across the page; they are centred unless this says otherwise.
   */
  contentAlignment?: ViewStyle["alignItems"] & string;
}

/** What is left of the page under its header. */
export const Content = ({ isCentered, contentAlignment = "center", style, ...props }: ContentProps) => (
  <View
    {...props}
    style={[
      styles.content,
      isCentered && styles.centredDown,
      styleFor("alignItems", contentAlignment),
      style,
    ]}
  />
);

/** Keeps a header above the content. */
export const HeaderContainer = ({ absolute = false, ...props }: ViewProps & { absolute?: boolean }) => (
  <View {...props} style={[styles.header, absolute && styles.absolute, props.style]} />
);

interface ScreenProps
  extends HeaderProps,
    Pick<ContentProps, "isCentered" | "contentAlignment" | "onLayout"> {
  qaName?: string;
  accessibilityLabel?: SpokenText;
  children?: ReactNode;
}

/** A full-height page with the standard header on top. */
export function Screen(props: ScreenProps) {
  // Whatever isn't named here ends up in `header`, so a new prop meant for the page or its content
  // has to be taken out on this line.
  const { qaName, accessibilityLabel, isCentered, contentAlignment, onLayout, children, ...header } = props;
  // Without a `qaName` no name part is passed at all, rather than an undefined one.
  const { key, ...spoken } = getA11yQAProps(
    { label: accessibilityLabel, accessible: false, forceUpdate: false },
    ...(qaName ? [qaName] : []),
  );
  return (
    <Container key={key} {...spoken}>
      <Header {...header} />
      <Content isCentered={isCentered} contentAlignment={contentAlignment} onLayout={onLayout}>
        {children}
      </Content>
    </Container>
  );
}

/**
 * A column's main axis runs down, hence `justifyContent` for `centredDown` and `alignItems` for
 * `centredAcross`. The header's `zIndex` keeps it over content that slides beneath it when it is
 * absolute.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", backgroundColor: theme.colors.white },
  centredAcross: { alignItems: "center" },
  content: { flex: 1 },
  centredDown: { justifyContent: "center" },
  header: { left: 0, right: 0, zIndex: 1 },
  absolute: { position: "absolute" },
});
