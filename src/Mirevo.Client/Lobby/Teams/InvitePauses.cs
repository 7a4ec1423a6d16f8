namespace Mirevo.Client.Lobby;

/// <summary>Nobody gets a second invitation within ten seconds.</summary>
sealed class InvitePauses
{
    public const float Length = 10;

    readonly Dictionary<string, double> _invited = [];

    /// <summary>Seconds until the player can be invited again.</summary>
    public float Remaining(string id) =>
        _invited.TryGetValue(id, out var time) ? (float)Math.Clamp(Length - (Time.Real - time), 0, Length) : 0;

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

    public void Note(string id) => _invited[id] = Time.Real;

    public void Clear() => _invited.Clear();
}
