namespace Mirevo.Client.Framework;

/// <summary>A text's font size for each language: some need smaller letters in the same room.</summary>
public class UITextLocSize : LanguageBinder
{
    /// <summary>For languages without a size of their own; 0 takes that of the text.</summary>
    public int DefSize;

    public LanguageTextSizeInfo[] LanguageNodes = [];

    [Authored, Optional] TextGraphic? _text;

    public override void Refresh()
    {
        if (_text != null)
            _text.FontSize = Array.Find(LanguageNodes, static info => info.Language == Localization.CurrentLanguage)?.FontSize ?? DefSize;
    }

    protected override void HookWake()
    {
        if (_text == null)
            _text = Get<TextGraphic>();
        if (DefSize == 0 && _text != null)
            DefSize = (int)_text.FontSize;
        base.HookWake();
    }

    [Authored]
    public class LanguageTextSizeInfo
    {
        /// <summary>File name of its texts, such as "English".</summary>
        public string Language = "";

        public int FontSize;
    }
}
