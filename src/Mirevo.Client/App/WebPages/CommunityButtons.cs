namespace Mirevo.Client.App;

/// <summary>Creates a button for each community page of this edition.</summary>
static class CommunityButtons
{
    /// <summary>Replaces the existing buttons.</summary>
    /// <param name="pattern">Template of the buttons. Its first child can contain the title.</param>
    public static void Show(Node parent, Node pattern)
    {
        foreach (var old in parent.Children.Where(child => !ReferenceEquals(child, pattern)).ToArray())
            old.DestroyNow();
        foreach (var page in SkipAppConfig.Instance.GetAppSkipDataByChannel(AppUtil.GetBuildChannelId()))
        {
            var button = pattern.Copy(parent);
            button.SetActive(true);
            button.Get<Image>().SetSpriteDynamic(page.Icon);
            if (button.ChildCount > 0 && button.Child(0).Get<Text>() is { } title)
                title.Content = Localization.GetText(page.TitleDesc);
            button.Get<Button>()!.OnClick.Add(() => SkipAppConfig.Instance.SkipCommunityApp(page));
        }
    }
}
