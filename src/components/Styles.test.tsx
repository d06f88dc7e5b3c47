import { renderToString } from 'react-dom/server';
import { ServerStyleSheet } from 'styled-components';
import { expect, test } from 'vitest';
import { Styles } from './Styles';
import { styled } from './styled';

test('Safari is told too what a long press marks', () => {
  const Row = styled.div<{ readonly isSelectable: boolean }>`
    user-select: none;
    p { ${({ isSelectable }) => isSelectable && 'user-select: text;'} }
  `;
  const sheet = new ServerStyleSheet();
  renderToString(
    sheet.collectStyles(
      <Styles>
        <Row isSelectable />
      </Styles>,
    ),
  );
  const styles = sheet.getStyleTags();
  for (const value of ['none', 'text'])
    expect(styles).toContain(`{-webkit-user-select:${value};user-select:${value};}`);
});
