/*
 * Holds the dialog's input and decides when it may be submitted. The namespace is checked on each
 * render, and that one result drives the message, the disabled button and the submit handler.
 * Visibility lives in the shared flag, so other components can open the dialog.
 */
import { availableJurisdictions } from '@varantis/core-buildtime-config';
import { useState } from 'react';
import { validateNamespace } from '../store/namespaceRules';
import { useActiveTempSbkUniverse } from '../store/tempSbkStore';
import { setTempSbkModalVisible, useTempSBKModalVisible } from './modalVisible';

export interface TempSbkModalProps {
  onSubmit: (namespace: string, code: string) => void;
}

/**
 * An empty list of jurisdictions gives an empty code.
 */
const firstCode = () => availableJurisdictions[0] ?? '';

export function useTempSBKModal({ onSubmit }: TempSbkModalProps) {
  const [namespace, setNamespace] = useState('');
  const [selectedCode, setSelectedCode] = useState(firstCode);
  const [regionDropdownVisible, setRegionDropdownVisible] = useState(false);

  const check = validateNamespace(namespace);
  // An untouched field shows no error, although Create is disabled because '' is too short.
  const validationError = namespace && !check.isValid ? check.errorMessage || 'Invalid namespace' : null;

  // Lowering the flag alone would keep the old input for the next opening while the component
  // stays mounted.
  function resetStateAndCloseModal() {
    setNamespace('');
    setSelectedCode(firstCode());
    setTempSbkModalVisible(false);
  }

  function handleSubmit() {
    if (!check.isValid) return;
    // If onSubmit throws, the reset is not reached: the dialog stays open with its input.
    onSubmit(namespace, selectedCode);
    resetStateAndCloseModal();
  }

  return {
    isModalVisible: useTempSBKModalVisible(),
    namespace,
    setNamespace,
    validationError,
    isSubmitDisabled: !check.isValid,
    selectedCode,
    setSelectedCode,
    regionDropdownVisible,
    setRegionDropdownVisible,
    activeTempSBKUniverse: useActiveTempSbkUniverse(),
    resetStateAndCloseModal,
    handleSubmit,
  };
}
