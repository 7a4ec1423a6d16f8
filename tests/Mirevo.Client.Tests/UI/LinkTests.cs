namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class LinkTests : IDisposable
{
    readonly Stage stage = new();
    readonly Row row;

    public LinkTests() =>
        row = Make<Row>(("icon", "icon", true), ("", "button", true), ("twice", "icon", true), ("twice", "button", true),
            ("gone", "gone", false));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ControlsAreFoundByTheirLinks()
    {
        Assert.Equal("icon", row.Get("icon")?.Name);
        Assert.Equal("button", row.Get("button")?.Name);
        Assert.Equal("button", row.Get("twice")?.Name);
        Assert.Null(row.Get("gone"));
        Assert.Same(row.Get("button")!.Get<Image>(), row.Get<Image>("button"));
        Assert.IsType<Image>(row.Get("icon", "Image"));
    }

    [Theory]
    [InlineData("Icon")] // no such control
    [InlineData("icon")] // an image
    public void ControlsThatTheCodeCountsOnMustExist(string name)
    {
        var complaint = Assert.Throws<InvalidOperationException>(() => row.Get<Button>(name)).Message;
        Assert.All(["row", nameof(Button), name], word => Assert.Contains(word, complaint));
    }

    [Fact]
    public void CopyOfARowIsReadyForUse()
    {
        row.Node.SetActive(false);
        var copy = Assert.IsType<Row>(row.Clone());
        Assert.Equal((row.Name, row.Node.Parent, true, 1), (copy.Name, copy.Node.Parent, copy.IsActive, copy.Count));
        Assert.NotSame(row.Get("icon"), copy.Get("icon"));
    }

    [Fact]
    public void RowThatFailsIsLoggedAndTriedAgain()
    {
        row.Get("icon")!.Add<Failing>();
        var inner = row.GetComponent<Failing>("icon");
        Assert.Null(inner);
        Assert.NotEmpty(stage.Complaints);
        Failing.Fails = false;
        Assert.True(row.GetComponent<Failing>("icon")?.IsInitialized());
        Failing.Fails = true;
    }

    [Fact]
    public void LockedButtonsStillTellTheirClicks()
    {
        var clicks = 0;
        row.AddClickEvent("button", () => clicks += 100);
        row.AddClickEvent("button", () => clicks++, overrideMethod: true);
        row.AddClickEvent("button", () => clicks++);
        stage.Game.Run();
        stage.Click(0, 0);
        Assert.Equal(2, clicks);

        row.Get<Button>("button")!.Interactable = false;
        row.AddClickEvent("button", () => clicks += 10);
        stage.Game.Run();
        stage.Click(0, 0);
        Assert.Equal(2, clicks); // it has to spring back first
        stage.Game.Run(10);
        Assert.Equal(12, clicks);
        row.AddClickEvent("nowhere", () => clicks++);
        Assert.Single(stage.Complaints);
    }

    [Fact]
    public void FieldsAreFilledByTheirNames()
    {
        var auto = Make<Auto>(("imgIcon", "icon", true));
        Assert.Equal("icon", auto.imgIcon?.Name);
        Assert.Equal("txtBelow", auto.txtBelow?.Name);
        Assert.Equal("_goPart", auto._goPart?.Name);
        Assert.Null(auto.icon);
    }

    T Make<T>(params (string Name, string Child, bool Exists)[] links) where T : UILink, IFilled, new()
    {
        var node = Stage.Add("row", stage.Root);
        node.SetActive(false);
        Stage.AddTarget("icon", node, 300);
        Stage.AddTarget("button", node);
        Stage.Add("txtBelow", Stage.Add("_goPart", node, 300)).Add<Text>();
        var made = node.Add<T>();
        made.Fill(Array.ConvertAll(links,
            link => new UILink.Link { name = link.Name, gamobject = link.Exists ? node.Find(link.Child) : null }));
        node.SetActive(true);
        return made;
    }

    interface IFilled
    {
        void Fill(UILink.Link[] filled);
    }

    public class Row : UILink, IFilled
    {
        public int Count { get; private set; }

        public void Fill(Link[] filled) => links = filled;

        public override void Initialize() => Count++;
    }

    public class Failing : UILink
    {
        public static bool Fails { get; set; } = true;

        public override void Initialize()
        {
            if (Fails)
                throw new InvalidOperationException("not yet");
        }
    }

    public class Auto : UILinkAuto<Auto>, IFilled
    {
        public Image? imgIcon;
        public Text? txtBelow;
        public Node? _goPart, icon;

        public void Fill(Link[] filled) => links = filled;
    }
}
