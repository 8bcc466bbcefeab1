import { ResponsibleGamingModals } from '@varantis/my-account/notices';
import { useIsCsaActive } from '@varantis/registration/activation';

export const GamingNotices = () => <ResponsibleGamingModals isInCSAFlow={useIsCsaActive()} />;
