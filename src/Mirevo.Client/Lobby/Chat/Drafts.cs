namespace Mirevo.Client.Lobby;

/// <summary>What the player has begun to write, to each channel and talker. One field shows them all, one at a time.</summary>
sealed class Drafts(InputField field)
{
    readonly Dictionary<(EChatType, string), string> _hidden = [];
    (EChatType, string) _shown;

    /// <param name="receiver">A channel, and in private talks the id of the other.</param>
    public void Show((EChatType, string) receiver)
    {
        if (receiver == _shown)
            return;
        _hidden[_shown] = field.Text;
        _shown = receiver;
        _hidden.Remove(receiver, out var draft);
        field.Text = draft ?? "";
    }

    /// <summary>Prepares the removal of the line that is shown, which may have to wait until the others can read it.</summary>
    public Action Sending()
    {
        var (receiver, line) = (_shown, field.Text);
        return () =>
        {
            var draft = receiver == _shown ? field.Text : _hidden.GetValueOrDefault(receiver, "");
            if (!draft.StartsWith(line, StringComparison.Ordinal))
                return;
            draft = draft[line.Length..]; // the player may have gone on meanwhile
            if (receiver == _shown)
                field.Text = draft;
            else
                _hidden[receiver] = draft;
        };
    }
}
