import { Caption } from '~/components/atoms/Caption';
import { Flex } from '~/components/atoms/Flex';
import { styled } from '~/components/styled';
import { type ColorKey, colors } from '~/components/theme/colors';
import { Exhibit } from './exhibits';

const Swatch = styled(Flex)<{ readonly shade: ColorKey }>`
  width: 72px;
  height: 44px;
  padding: 4px;
  border: 1px solid ${colors.ink200};
  background-color: ${({ shade }) => colors[shade]};
  color: ${({ shade }) => (/[5-9]00$|^(ink|secondary|danger|blue)$/.test(shade) ? 'white' : colors.ink)};
  font-size: 10px;
`;

const FACES = ['Roboto', 'Roboto-Medium', 'Montserrat-Regular', 'Montserrat-SemiBold'];

export const Theme = () => (
  <>
    <Exhibit name="colors" inRow>
      {(Object.keys(colors) as ColorKey[]).map((shade) => (
        <Swatch key={shade} shade={shade} justifyContent="flex-end">
          {shade}
        </Swatch>
      ))}
    </Exhibit>
    <Exhibit name="typefaces">
      {FACES.map((face) => (
        <div key={face} style={{ fontFamily: face }}>
          {face}: Кошелёк 0123456789
        </div>
      ))}
      <div style={{ fontWeight: 300 }}>Roboto, light: Кошелёк 0123456789</div>
      <Caption>Headers, dialogs and the loader lie in the layers of elevationOffsets.</Caption>
    </Exhibit>
  </>
);
