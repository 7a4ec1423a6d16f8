namespace Mirevo.Client.Economy;

/// <summary>What the lobby shows behind a page through which the player looks at a board.</summary>
public static class BoardBackdrop
{
    /// <summary>Such a page has opened (true) or closed.</summary>
    public static readonly Signal<bool> Opened = new();

    /// <summary>The scene of a board, and whether it is the lobby that belongs to it, or the board as in a match.</summary>
    public static readonly Signal<string, bool> Changed = new();
}
