namespace Mirevo.Engine;

/// <summary>What the keyboard and the system's input method write into.</summary>
public interface ITextReceiver
{
    /// <summary>Escape has something to undo. Otherwise it also leads back, as if nobody wrote.</summary>
    bool WantsEscape { get; }

    /// <summary>Finished text.</summary>
    void Type(string text);

    /// <summary>Text still being chosen, empty when that is over. It replaces what was composed before and belongs to nobody yet.</summary>
    /// <param name="caret">Index into the text.</param>
    void Compose(string text, int caret);

    /// <summary>
    /// A key that types nothing, or one pressed together with control; also its repetitions. Not called while text is being composed.
    /// </summary>
    void Press(KeyCode key, KeyMods mods);
}
