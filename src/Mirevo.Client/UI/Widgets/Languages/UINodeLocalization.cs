namespace Mirevo.Client.UI;

/// <summary>Shows nodes only in certain languages. The entry of the current language takes priority over all others.</summary>
public class UINodeLocalization : LanguageBinder
{
    public LanguageNodeInfo[] LanguageNodes = [];

    public override void Refresh()
    {
        LanguageNodeInfo? own = null;
        foreach (var info in LanguageNodes)
            if (info.Language != Localization.CurrentLanguage)
                SetActive(info.Nodes, info.TagExcapt);
            else if (info.TagExcapt)
                SetActive(info.Nodes, false);
            else
                own = info;
        if (own is not null)
            SetActive(own.Nodes, true);
    }

    [Authored]
    public class LanguageNodeInfo
    {
        /// <inheritdoc cref="UITextLocSize.LanguageTextSizeInfo.Language"/>
        public string Language = "";

        /// <summary>For all languages except this one.</summary>
        public bool TagExcapt;

        public Node?[] Nodes = [];
    }
}
