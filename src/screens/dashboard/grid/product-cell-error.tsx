import { getQAProps } from "@/components/accessibility/qa-mode";
import { getNameForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { gridMessages } from "./messages";
import { Container, IconWrapper, OfflineText, ProductIcon, StyledText } from "./round-cell";

/** Stands in place of a cell that can't be drawn. */
export function ProductCellError({ productId: id, radius }: { productId: string; radius: number }) {
  const name = useStored(getNameForProduct, { id }) ?? "";
  return (
    <Container radius={radius} isError>
      <IconWrapper>
        <ProductIcon type="LINK" isError />
      </IconWrapper>
      <StyledText radius={radius} isError numberOfLines={1}>
        {name}
      </StyledText>
      <OfflineText isError {...getQAProps(`dashboard.${name || "missing-name"}-error`)}>
        {gridMessages.error}
      </OfflineText>
    </Container>
  );
}
