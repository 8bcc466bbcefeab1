/*
 * Turns a list of link items into a stacked nav strip, giving a link that names one team a disc in
 * its colours and a link that names two a matchup. Each item is first resolved to teams, from its
 * own fields or else from its icon string, and the result picks the builder; an item without teams
 * goes through a placeholder check and then icon clean-up. The processed list sits in a memo that
 * is also keyed on the teams map, so links built before the map arrives are built again
 * afterwards.
 */
import { isValidElement, useMemo } from 'react';
import { View } from 'react-native';
import { getTeamsMap, hasTeamsMap } from '../../../setup/dataMaps';
import { Avatar } from '../../core/Avatar';
import { Background } from '../../core/Background';
import { parseIconString } from '../../core/Image/iconStrings';
import { Nav } from '../../core/Nav';
import type { NavIcon, NavSize } from '../../core/Nav/types';
import { TeamMatchup } from '../TeamMatchup';
import { TeamLogo } from '../TeamLogo';
import { getTeamInfo, type TeamInfo, type TeamLookupOptions, useWithTeams } from '../Teams';
import type { QuickLinkItem, QuickLinksProps } from './types';

const avatarSizeMap = { xs: 32, sm: '2xl', md: 42, lg: '3xl' } as const;
/**
 * `awaitTeams` reads the widths back as numbers, so each must begin with its pixel count: '36px'
 * gives a disc of 36.
 */
const teamMatchupSizeMap = {
  xs: { width: '32px', height: '32px' },
  sm: { width: '36px', height: '36px' },
  md: { width: '42px', height: '42px' },
  lg: { width: '48px', height: '48px' },
} as const;

type Found = { team?: TeamInfo | null; teams?: (TeamInfo | null)[] };
type Look = { size: NavSize } & Pick<QuickLinksProps, 'mode' | 'competitionType'>;

/**
 * The sources are tried in order: `team`, then `teams` if it has at least two names, then the icon
 * string. A `team` that isn't found ends the search, and of a longer `teams` list only the first
 * two names count.
 */
function resolveTeamFromIconString({ team, teams, leadingIcon }: QuickLinkItem, options: TeamLookupOptions): Found {
  if (team) return { team: getTeamInfo(team, options) };
  if (teams && teams.length > 1) return { teams: teams.slice(0, 2).map((name) => getTeamInfo(name, options)) };
  // A bare team name counts too: it is what is left of a team link's icon string.
  const parsed = parseIconString(leadingIcon);
  if (!Array.isArray(parsed)) return parsed?.isTeam ? { team: parsed.foundTeam } : {};
  // Parts without a found team drop out here, so a pair with one unknown side becomes a list of
  // one and gets no matchup. Names from `teams` keep their null instead, and their matchup is
  // drawn with that side undefined.
  return { teams: parsed.flatMap((part) => (part?.isTeam && part.foundTeam ? [part.foundTeam] : [])) };
}

function buildSingleTeamItem(item: QuickLinkItem, team: TeamInfo, { size, mode = 'light', competitionType }: Look) {
  // The team fields and `isLive` are taken out so that they don't travel on to Nav with the rest
  // of the item.
  const { team: _team, teams: _teams, isLive, ...rest } = item;
  const colors = team.metadata?.colors;
  const leadingIcon = (
    <Avatar
      aria-hidden
      testID="quick-link-teams"
      mode="dark"
      size={avatarSizeMap[size]}
      icon={<TeamLogo name={team.name} mode={mode} size="xl" competitionType={competitionType} />}
      borderColor={isLive ? 'highlight-accent' : (colors?.primary?.value ?? 'fg-minimal')}
      bgElement={
        <Background
          colorType={isLive ? 'normal' : 'dark'}
          gradient="vertical"
          colorMode="both"
          position="absolute"
          inset
          primaryColor={colors?.primary?.value}
          secondaryColor={colors?.secondary?.value}
          fallbackPrimaryColor="rgba(9, 84, 49, 1)"
          fallbackSecondaryColor="#030303"
        />
      }
    />
  );
  return { ...rest, label: item.label || team.abbreviation, leadingIcon };
}

function buildMatchupItem(item: QuickLinkItem, [first, second]: (TeamInfo | null)[], size: NavSize) {
  const { team: _team, teams: _teams, isLive, ...rest } = item;
  // Both abbreviations are needed: one missing side gives no name at all, and an item without a
  // label then reads '---'.
  const named = first?.abbreviation && second?.abbreviation && `${first.abbreviation} at ${second.abbreviation}`;
  const leadingIcon = (
    <TeamMatchup
      testID="quick-link-teams"
      firstTeam={first ?? undefined}
      secondTeam={second ?? undefined}
      isLive={isLive}
      {...teamMatchupSizeMap[size]}
      borderColor="fg-minimal"
      center
    />
  );
  return { ...rest, label: item.label || named || '---', leadingIcon };
}

function normalizeItem(item: QuickLinkItem): QuickLinkItem {
  const icon = item.leadingIcon;
  if (!icon || isValidElement(icon)) return item;
  // A string and a record are brought to one shape, so that any size or colour in a record
  // survives when only its name is replaced.
  const record = typeof icon === 'string' ? { name: icon } : (icon as Extract<NavIcon, { name: string }>);
  const parsed = parseIconString(record.name);
  return { ...item, leadingIcon: { ...record, name: (!Array.isArray(parsed) && parsed?.name) || record.name } };
}

/** Until the teams file is here, a link that names teams shows a blank disc of their size. */
function awaitTeams(item: QuickLinkItem, { size }: Look): QuickLinkItem | undefined {
  const icon = item.leadingIcon;
  // Every icon's name has an underscore, and no team's.
  if (hasTeamsMap() || typeof icon !== 'string' || !icon || icon.includes('_')) return undefined;
  // Flattening puts a single result and a pair into one list. An undefined result stays in it and
  // counts below as a possible team.
  const parts = [parseIconString(icon)].flat();
  if (!parts.every((part) => !part || (!part.foundTeam && /team/i.test(part.category ?? '')))) return undefined;
  const side = Number.parseInt(teamMatchupSizeMap[size].width, 10);
  const disc = <View className="rounded-full bg-neutrals-opacity-20" style={{ width: side, height: side }} />;
  return { ...item, leadingIcon: disc };
}

function processItem(item: QuickLinkItem, look: Look): QuickLinkItem {
  const { team, teams } = resolveTeamFromIconString(
    item,
    look.competitionType ? { limitTo: [look.competitionType] } : {},
  );
  // The order matters: `normalizeItem` returns an item in every case, so the placeholder has to be
  // tried before it.
  if (team) return buildSingleTeamItem(item, team, look);
  if (teams && teams.length > 1) return buildMatchupItem(item, teams, look.size);
  return awaitTeams(item, look) ?? normalizeItem(item);
}

export function useQuickLinks({ items, size = 'xs', competitionType, ...rest }: QuickLinksProps) {
  // The compiler would drop `teams` from the dependencies, and the links must get their logos when it arrives.
  'use no memo';
  const teams = useWithTeams(getTeamsMap);
  const { mode } = rest;
  // The memo holds only while `items` is the same array. A caller that builds the array inline has
  // every link rebuilt on each render.
  const processedItems = useMemo(
    () => items.map((item) => processItem(item, { size, mode, competitionType })),
    // oxlint-disable-next-line react-hooks/exhaustive-deps
    [items, size, mode, competitionType, teams],
  );
  return { _props: { processedItems, navProps: { ...rest, size } } };
}

/** A strip of shortcuts. A link to a team or a game shows the teams' logos in their colours. */
export function QuickLinks(props: QuickLinksProps) {
  // In the props below, `activateItem` stands before the spread and yields to a caller's value,
  // while `items` and `variant` stand after it and can't be overridden.
  const { processedItems, navProps } = useQuickLinks(props)._props;
  // They lead elsewhere: whoever comes back is at none of them.
  return <Nav activateItem={-1} {...navProps} items={processedItems} variant="stacked" />;
}
