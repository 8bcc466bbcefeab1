import { useId } from 'react';
import { SvgXml, type XmlProps } from 'react-native-svg';

/**
 * A drawing from its markup, in which "%" stands before each id: in a browser all drawings of a page share their
 * ids, and a gradient is lost with the first drawing that defines it.
 */
export function Drawing({ xml, ...rest }: Omit<XmlProps, 'xml'> & { xml: string }) {
  const own = `d${useId().replace(/\W/g, '')}-`;
  return <SvgXml {...rest} xml={xml.replaceAll('%', own)} />;
}
