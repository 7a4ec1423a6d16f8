namespace Mirevo.LocalServer.Teams;

/// <summary>How many a team has room for.</summary>
static class Places
{
    extension(Tables tables)
    {
        /// <summary>Onlookers only come into rooms that are open to them.</summary>
        public int PlacesFor(Team team, TEAMGROUP group)
        {
            if (group == TEAMGROUP.TypeCompetotpr)
                return tables.MostOf(team.Mode);
            if (!team.IsRoom || team.Setting.TeamType != TEAMTYPE.Observer)
                return 0;
            var row = tables.Modes.Datas.FirstOrDefault(row => row.Mode == PVPMODE.Custom);
            return group switch
            {
                TEAMGROUP.TypeObserver => row?.AudienceNumLimit ?? 0,
                TEAMGROUP.TypeReferee => row?.JudgmentNumLimit ?? 0,
                _ => 0,
            };
        }

        public bool HasPlace(Team team, TEAMGROUP group) =>
            team.Members.Count(member => member.Group == group) < tables.PlacesFor(team, group);

        /// <summary>Where a newcomer sits: whoever can't play can still watch. Null if all places are taken.</summary>
        public TEAMGROUP? FreeGroup(Team team) => tables.HasPlace(team, TEAMGROUP.TypeCompetotpr) ? TEAMGROUP.TypeCompetotpr
            : tables.HasPlace(team, TEAMGROUP.TypeObserver) ? TEAMGROUP.TypeObserver : null;
    }
}
