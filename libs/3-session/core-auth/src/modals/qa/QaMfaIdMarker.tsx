/*
 * Exposes the active QA MFA id to UI automation; without one nothing renders.
 */
import { useActiveQaMfaId } from '../../mfa/activeQaMfaId';
import { QaMarkerShell } from './QaMarkerShell';

export function QaMfaIdMarker() {
  const id = useActiveQaMfaId();
  return id ? <QaMarkerShell markerId="QAMfaId">{id}</QaMarkerShell> : null;
}
