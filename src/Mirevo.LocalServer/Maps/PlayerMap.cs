namespace Mirevo.LocalServer.Maps;

/// <summary>A map that somebody of the cast has made.</summary>
/// <param name="Author">Name of the cast's member.</param>
/// <param name="Popular">1 new, 2 hot, 3 top; 0 for neither.</param>
/// <param name="Players">On an ordinary evening.</param>
/// <param name="Saved">Players who have it among their favourites.</param>
/// <param name="Good">Votes. Those of this server's players come on top.</param>
/// <param name="Mode">Id of the <see cref="MapMode"/>.</param>
/// <param name="Tags">Ids of <see cref="MapTag"/>s.</param>
/// <param name="News">What has changed from version to version.</param>
sealed record PlayerMap(
    int Id, string Author, string Version, int Popular, DateOnly Created, DateOnly Updated, int Players, int Saved, int Good, int Bad,
    int Mode, int[] Tags, MapText Name, MapText Intro, MapText News, MapVariant[] Variants)
{
    /// <summary>The goods that some variants take.</summary>
    public const uint Ticket = 1133;

    public MapVariant? Find(int variant) => Array.Find(Variants, other => other.Id == variant);
}

/// <param name="Melee">The rule of the melee that holds in it.</param>
/// <param name="Gentle">The computer players hold back.</param>
/// <param name="Tickets">What a seat costs.</param>
/// <param name="Prizes">Candy for the first places.</param>
/// <param name="Stakes">The least and the most candy that its players stake in rooms of the cast.</param>
/// <param name="Beans">It is played for a pot of beans.</param>
sealed record MapVariant(int Id, MapText Name, uint Melee, MapText Rule, bool Gentle = false, int Tickets = 0,
    uint[]? Prizes = null, int[]? Stakes = null, MapBeans? Beans = null)
{
    public BountySetting? Bounty =>
        Stakes is [var least, var most] ? new() { CurrencyId = (int)NewPlayer.Candy, CurrencyMin = least, CurrencyMax = most } : null;
}

/// <summary>Play money that a match begins and ends with.</summary>
/// <param name="Purse">What everybody gets.</param>
/// <param name="Ticket">What everybody pays at once.</param>
/// <param name="Rules">Calls that the match reads one by one.</param>
sealed record MapBeans(int Purse, int Ticket, string[] Rules);

/// <summary>A kind of maps.</summary>
sealed record MapMode(int Id, MapText Name);

/// <summary>What makes a map special.</summary>
/// <param name="Parent">Id of its <see cref="MapMode"/>.</param>
sealed record MapTag(int Id, int Parent, MapText Name);
