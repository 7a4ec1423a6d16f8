namespace Mirevo.Client.Social;

sealed class CommunitySamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupCommunity)] = () =>
        {
            UIPopupCommunity.OpenUI();
            var window = UIPopupCommunity.Instance;
            foreach (var (icon, key) in new[] { ("icon_chat", "City_Community"), ("icon_news", "Common_Prompt"),
                ("icon_friends", "NetExp_0"), ("icon_star", "City_Community") })
            {
                var button = window.SkipBtnObj.Copy(window.BtnParentRect);
                button.SetActive(true);
                button.Get<Image>().SetSpriteDynamic(icon);
                button.Child(0).Get<Text>()!.Content = Text(key);
            }
        },
    };
}
