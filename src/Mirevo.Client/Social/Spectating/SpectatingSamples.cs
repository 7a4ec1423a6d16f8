namespace Mirevo.Client.Social;

sealed class SpectatingSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UICommonChoosePanel)] = () =>
        {
            var root = new RectNode("canvas");
            root.Add<Canvas>();
            UICommonChoosePanel.CreateInstance(root);
            UICommonChoosePanel.Instance.OpenUI(new object[] { new List<int> { -1, 4, 1 }, new List<int> { -1, 5, 4, 3, 2 } }, null);
        },
    };
}
