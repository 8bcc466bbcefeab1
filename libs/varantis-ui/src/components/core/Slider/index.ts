export { RangeInput } from './RangeInput';
export { Slider } from './Slider';
export { SliderButton } from './SliderButton';
export { SLIDER_DEFAULTS } from './sliderDefaults';
export { SliderMarksRow } from './SliderMarksRow';
export { sliderStyles } from './sliderStyles';
export type { Marks, SliderProps } from './types';
export { useSlider } from './useSlider';
