/*
 * Shows a long list of players, an area that reports swipes, a rolling counter and a strip of
 * cards. Fill wires them up once, and the steps then change the list or move the views. Row turns
 * each number in the list into a name, a score and a picture.
 */
namespace Mirevo.Desktop;

sealed class ListsPage : GalleryPage
{
    int _pot = 1240;

    protected override void Fill()
    {
        var rows = Link.Get("Rows")!.Get<ScrollViewFiller>()!;
        rows.Template = Link.Get("GalleryRow");
        // Added to the template before Show fills the list, so that rows copied from it carry the
        // component.
        rows.Template!.Add<Row>();
        Show(1000);

        Link.Get("Swipes")!.Get<UIScrollSlider>()!.Install(direction => Link.Get<Text>("Swiped").Content = $"{direction}",
            sensitivity: .4f);
        var counter = Link.Get("Counter")!.Get<UIScrollNumbersTips>()!;
        counter.Initialize();
        counter.SetNumber(_pot, isTween: false);

        Step("To the middle", () => rows.SkipToIndex(500));
        Step("Nobody", () => Show(0));
        Step("Thousand", () => Show(1000));
        Step("Next card",
            () => ScrollRectExtension.DragTargetToViewPort(Link.Get("Cards")!.Get<ScrollView>(),
                (RectNode)Link.Get("CardRow")!.Child(3), null, 2));
        // Arguments are evaluated from left to right: the first press passes 1240 and then 1540,
        // which _pot keeps for the next press.
        Step("Win 300", () => counter.Change(_pot, _pot += 300));

        void Show(int count)
        {
            rows.ItemsParams = Enumerable.Range(1, count).ToArray();
            rows.Node.SetActive(count > 0);
            rows.RefreshItems();
            Link.Get("None")!.SetActive(count == 0);
        }
    }

    sealed class Row : Component, IScrollViewFillItem
    {
        /// <summary>
        /// Item numbers start at 1, so -1 matches none of them and the first one is drawn. Later
        /// calls with the same number return early.
        /// </summary>
        int _shown = -1;

        public void SetFillParam(object? p, int idx)
        {
            if (p is not int number || number == _shown)
                return;
            _shown = number;
            var link = Get<UILink>()!;
            link.Get<Text>("txtName").Content = $"Player {number}";
            link.Get<Text>("txtScore").Content = $"{1000 - number}";
            // The remainder plus 1 stays within 01 to 16: player 15 gets head_16 and player 16
            // gets head_01.
            link.Get<Image>("imgHead").SetSpriteDynamic($"head_{number % 16 + 1:00}");
        }
    }
}
