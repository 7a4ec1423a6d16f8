namespace Mirevo.Client.UI;

/// <summary>Sets a text's font size by language, because some languages need more space.</summary>
public class UITextLocSize : LanguageBinder
{
    /// <summary>Size for all other languages; 0 uses the text's own size.</summary>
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
        /// <summary>File name of the language, such as "English".</summary>
        public string Language = "";

        public int FontSize;
    }
}
