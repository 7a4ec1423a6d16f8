namespace Mirevo.Client.Social;

public partial class ChatMgr
{
    internal readonly TranslateQueue Translations = new();

    /// <summary>A message shows its translation now, or its own words again. Names the message.</summary>
    public Signal<int> OnTranslateStateRefresh => Translations.Changed;

    /// <summary>Whether messages can be translated at all.</summary>
    public static bool IsValidTranslate => TranslateQueue.IsValidTranslate;

    /// <summary>Asks for the words of a message in the player's language.</summary>
    public void TranslatorText(int id, string content) => Translations.Ask(id, content);

    public ChatMsgTranslateState GetMsgStateAndTranslator(int id, out string? translated) => Translations.StateOf(id, out translated);
}
