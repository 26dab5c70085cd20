import { PlioText } from "@/components/PlioText";

export const HeaderTitle = ({ title }: { title?: string }) => (
  <PlioText type="subheadingBold" colorType="light" align="center" numberOfLines={1} adjustsFontSizeToFit>
    {title}
  </PlioText>
);
