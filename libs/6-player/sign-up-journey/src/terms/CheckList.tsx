/*
 * Lays terms out as rows with a checkbox each. It keeps no state: the caller owns the ticks, and a
 * press on the box or on the sentence reports the row's index, upon which the caller passes new
 * ticks in. TermItem draws the sentence and its link.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';
import { TermItem } from './TermItem';
import type { RegistrationLinks, Term } from './termsOfService';

interface CheckListItemProps {
  term: Term;
  index: number;
  isChecked: boolean;
  registrationLinks?: RegistrationLinks;
  onToggle: () => void;
}

const nameOf = ({ text, links }: Term) => text.replace(links?.[0]?.placeholder ?? '', links?.[0]?.linkText ?? '');

function CheckListItem({ term, index, isChecked, registrationLinks, onToggle }: CheckListItemProps) {
  return (
    // The sentence lies beside the box: a link inside it could not be reached on its own.
    <View className="flex-row gap-sm">
      <Pressable
        role="checkbox"
        aria-checked={isChecked}
        accessibilityLabel={nameOf(term)}
        testID={`term-${index + 1}`}
        hitSlop={12}
        className="self-start"
        onPress={onToggle}
      >
        <View
          testID={`checklist-item-${index}`}
          className={cx(
            'size-5 items-center justify-center rounded-sm border-2 border-fg-default',
            isChecked && 'bg-fg-default',
          )}
        >
          {isChecked ? <Icon name="icon_ui_checkmark" size={14} color="bg-default" decorative /> : null}
        </View>
      </Pressable>
      <Pressable tabIndex={-1} accessible={false} className="flex-1" onPress={onToggle}>
        <TermItem term={term} index={index} registrationLinks={registrationLinks} />
      </Pressable>
    </View>
  );
}

interface CheckListProps {
  items: readonly Term[];
  /**
   * Matches items by index. A missing entry counts as not ticked.
   */
  isCheckeds: readonly boolean[];
  /**
   * Gets the index from 0, though the box's test name counts from 1: index 0 is "term-1".
   */
  handleToggleIsChecked: (index: number) => void;
  registrationLinks?: RegistrationLinks;
}

export const CheckList = ({ items, isCheckeds, handleToggleIsChecked, registrationLinks }: CheckListProps) => (
  <View className="gap-lg">
    {items.map((term, index) => (
      <CheckListItem
        key={term.text}
        term={term}
        index={index}
        isChecked={isCheckeds[index] ?? false}
        registrationLinks={registrationLinks}
        onToggle={() => handleToggleIsChecked(index)}
      />
    ))}
  </View>
);
