namespace Mirevo.Client.Lobby;

/// <summary>Nobody gets a second invitation within ten seconds, and who has refused one is left alone for longer.</summary>
sealed class InvitePauses
{
    public const float Length = 10;

    readonly Dictionary<string, double> _ends = [];

    /// <summary>Seconds until the player can be invited again.</summary>
    public float Remaining(string id) =>
        _ends.TryGetValue(id, out var end) ? (float)Math.Max(0, end - Time.Real) : 0;

    /// <param name="refusal">Said if it is too early.</param>
    public bool TryInvite(string id, string refusal)
    {
        if (Remaining(id) > 0)
        {
            UIPopupTips.ShowLocalized(refusal);
            return false;
        }
        Note(id);
        return true;
    }

    public void Note(string id) => Note(id, Length);

    public void Note(string id, float seconds) => _ends[id] = Time.Real + seconds;

    public void Clear() => _ends.Clear();
}
