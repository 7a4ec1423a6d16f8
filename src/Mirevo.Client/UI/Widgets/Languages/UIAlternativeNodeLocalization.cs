namespace Mirevo.Client.UI;

/// <summary>
/// Shows one of two groups of objects, depending on the language. The group is only visible if the parent is named "UIPic".
/// </summary>
public class UIAlternativeNodeLocalization : LanguageBinder
{
    const string PictureName = "UIPic";

    public LanguageNodeInfo? LagsNode, OtherLagsNode;

    public override void Refresh()
    {
        var chosen = Speaks(LagsNode) ? LagsNode
            : OtherLagsNode is { Languages.Length: 0 } || Speaks(OtherLagsNode) ? OtherLagsNode
            : null;
        Show(LagsNode, chosen);
        Show(OtherLagsNode, chosen);
    }

    void Show(LanguageNodeInfo? info, LanguageNodeInfo? chosen)
    {
        if (info is not null)
            SetActive(info.Nodes, ReferenceEquals(info, chosen) && Node.Parent?.Name.Contains(PictureName) == true);
    }

    static bool Speaks(LanguageNodeInfo? info) => info?.Languages.Contains(Localization.CurrentLanguage) == true;

    [Authored]
    public class LanguageNodeInfo
    {
        /// <inheritdoc cref="UITextLocSize.LanguageTextSizeInfo.Language"/>
        public string[] Languages = [];

        public Node?[] Nodes = [];
    }
}
