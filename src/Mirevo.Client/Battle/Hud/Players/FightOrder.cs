namespace Mirevo.Client.Battle;

/// <summary>Who stands beside whom in the list of players while they fight.</summary>
static class FightOrder
{
    /// <param name="Enemy">Number of the opponent.</param>
    /// <param name="Mate">Number of the team mate, or the player's own.</param>
    /// <param name="IsMirror">The opponent is only a copy of that player's board.</param>
    public readonly record struct Fighter(uint Id, uint Enemy, uint Mate, bool IsMirror, bool IsHome);

    /// <param name="IsCopy">The player fights somewhere else too.</param>
    public readonly record struct Place(uint Player, bool IsCopy);

    /// <summary>Fills the places from the top: whoever is at home stands above the guest.</summary>
    /// <param name="fighters">All who are still in the match.</param>
    public static void Fill(List<Place> places, List<Fighter> fighters, bool isTeam)
    {
        places.Clear();
        foreach (var fighter in fighters)
        {
            if (Stands(places, fighter.Id))
                continue;
            var isCopy = fighter.IsMirror || Stands(places, fighter.Enemy);
            if (!fighter.IsHome)
                AddEnemies(places, fighters, fighter, isCopy, isTeam);
            places.Add(new(fighter.Id, false));
            if (isTeam)
                places.Add(new(fighter.Mate, false));
            if (fighter.IsHome)
                AddEnemies(places, fighters, fighter, isCopy, isTeam);
        }
    }

    static void AddEnemies(List<Place> places, List<Fighter> fighters, Fighter fighter, bool isCopy, bool isTeam)
    {
        places.Add(new(fighter.Enemy, isCopy));
        if (isTeam)
            places.Add(new(fighters.Find(other => other.Id == fighter.Mate) is { Enemy: var enemy } mate && mate.Id == fighter.Mate
                ? enemy : fighter.Enemy, isCopy));
    }

    static bool Stands(List<Place> places, uint player)
    {
        foreach (var place in places)
            if (place.Player == player && !place.IsCopy)
                return true;
        return false;
    }
}
