namespace Mirevo.Client.Social;

public enum ChatMsgTranslateState
{
    /// <summary>It can't be.</summary>
    NotTranslator = 0,
    Untranslator = 1,
    Translation = 2,
    AlreadyTranslator = 3,
}

/// <summary>Translates messages, one after another. Knows them by their numbers.</summary>
sealed class TranslateQueue
{
    static readonly string[] _channels = ["google", "vietnam", "global_ios", "samsung", "huaweioverseas", "cb"];

    readonly Queue<(int Id, string Content)> _waiting = [];
    readonly Dictionary<int, string> _translateDict = [];
    int _asked;

    /// <summary>A message is being translated, or has been, or can't be. Names it.</summary>
    public readonly Signal<int> Changed = new();

    /// <summary>Some editions have a service for it.</summary>
    public static bool IsValidTranslate =>
        _channels.Contains(PlatformBridge.Instance.GetChannelID()) && !PlatformBridge.IsForceChineseMainland;

    public void Ask(int id, string content)
    {
        if (StateOf(id, out _) != ChatMsgTranslateState.Untranslator)
            return;
        _waiting.Enqueue((id, content));
        Changed.Invoke(id);
    }

    public ChatMsgTranslateState StateOf(int id, out string? translated)
    {
        if (_translateDict.TryGetValue(id, out translated))
            return ChatMsgTranslateState.AlreadyTranslator;
        return id == _asked || _waiting.Any(other => other.Id == id)
            ? ChatMsgTranslateState.Translation : ChatMsgTranslateState.Untranslator;
    }

    public void Clear()
    {
        _waiting.Clear();
        _translateDict.Clear();
        _asked = 0;
    }

    public void Update()
    {
        if (_asked == 0 && _waiting.TryDequeue(out var next))
            Translate(next.Id, next.Content);
    }

    void Translate(int id, string content)
    {
        _asked = id;
        Hall.Ask(new CSReqTranslate { Content = content, Tolangue = Util.GetLangugeAbbreviation(Localization.CurrentLanguageType) },
            (CSRspTranslate answer) =>
            {
                if (_asked == id) // the player is still the same
                    _translateDict[id] = Util.RemoveRichTextChar(answer.TranslateStr);
            }, ended: _ =>
        {
            if (_asked != id)
                return;
            _asked = 0;
            if (!_translateDict.ContainsKey(id))
                UIPopupTips.ShowLocalized("Chat_11");
            Changed.Invoke(id);
        }, quiet: true);
    }
}
