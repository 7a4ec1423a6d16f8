namespace Mirevo.Client.Lobby;

/// <summary>Shows who has made a map: a player, or the makers of the game, who have no account.</summary>
static class MapAuthor
{
    const float HeadScale = .7f;

    public static bool IsOfficial(AuthorInfo author) =>
        author.PlayerId.StartsWith("S_U_", StringComparison.Ordinal) || author.PlayerId == "S_O_KRNV";

    /// <param name="onClick">Null if the picture can't be pressed.</param>
    /// <returns>The player; null for others, and while nothing is known.</returns>
    public static PlayerInfo? Show(AuthorInfo author, Node headPoint, ScrollRoleText name, Action? onClick)
    {
        var player = IsOfficial(author) ? null : PlayerInfoManager.Instance.GetPlayerInfo(author.PlayerId);
        name.SetText(player is { UserName: { Length: > 0 } known } ? known : author.NickName);
        var head = headPoint.GetBelow<UIHeadBoxItem>();
        UIHeadBoxItem.ShowAt(ref head, headPoint, HeadScale);
        if (player != null)
            head?.InitUI(player, onClick);
        else
            head?.InitUIByURL(author.HeadPicUrl, onClick);
        return player;
    }
}
