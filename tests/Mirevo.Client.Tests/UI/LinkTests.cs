/*
 * Checks how UILink finds controls by name, complains, copies itself, starts nested links and
 * passes on clicks, and how UILinkAuto fills its fields. Make builds the same small tree for the
 * class under test and hands it a link table through IFilled. The constructor gives _row entries
 * for the different cases: a named link, an empty name, a double name and an object that is gone.
 */
namespace Mirevo.Client.Tests.UI;

[Collection(nameof(Game))]
public sealed class LinkTests : IDisposable
{
    readonly Stage _stage = new();
    readonly Row _row;

    public LinkTests() =>
        _row = Make<Row>(("icon", "icon", true), ("", "button", true), ("twice", "icon", true), ("twice", "button", true),
            ("gone", "gone", false));

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void ControlsAreFoundByTheirLinks()
    {
        Assert.Equal("icon", _row.Get("icon")?.Name);
        // The button's own entry has an empty name and is found by the name of its object.
        Assert.Equal("button", _row.Get("button")?.Name);
        // Of two entries with the same name the later one wins.
        Assert.Equal("button", _row.Get("twice")?.Name);
        Assert.Null(_row.Get("gone"));
        Assert.Same(_row.Get("button")!.Get<Image>(), _row.Get<Image>("button"));
        Assert.IsType<Image>(_row.Get("icon", "Image"));
    }

    [Theory]
    [InlineData("Icon")] // no such control
    [InlineData("icon")] // an image
    public void ControlsThatTheCodeCountsOnMustExist(string name)
    {
        var complaint = Assert.Throws<InvalidOperationException>(() => _row.Get<Button>(name)).Message;
        Assert.All(["row", nameof(Button), name], word => Assert.Contains(word, complaint));
    }

    [Fact]
    public void CopyOfARowIsReadyForUse()
    {
        // The source is switched off, yet its copy is active, has run Initialize once and has
        // controls of its own.
        _row.Node.SetActive(false);
        var copy = Assert.IsType<Row>(_row.Clone());
        Assert.Equal((_row.Name, _row.Node.Parent, true, 1), (copy.Name, copy.Node.Parent, copy.IsActive, copy.Count));
        Assert.NotSame(_row.Get("icon"), copy.Get("icon"));
    }

    [Fact]
    public void RowThatFailsIsLoggedAndTriedAgain()
    {
        _row.Get("icon")!.Add<Failing>();
        // Initialize throws here, which yields null and a logged complaint. The failure is not
        // final: once Fails is false, the same call initializes the component and returns it.
        var inner = _row.GetComponent<Failing>("icon");
        Assert.Null(inner);
        Assert.NotEmpty(_stage.Complaints);
        Failing.Fails = false;
        Assert.True(_row.GetComponent<Failing>("icon")?.IsInitialized());
        // The switch is static, so it is set back for whatever runs next.
        Failing.Fails = true;
    }

    [Fact]
    public void LockedButtonsStillTellTheirClicks()
    {
        var clicks = 0;
        _row.AddClickEvent("button", () => clicks += 100);
        // overrideMethod drops the handler before it, which would have added 100. The one added
        // afterwards joins in: 1 + 1 = 2.
        _row.AddClickEvent("button", () => clicks++, overrideMethod: true);
        _row.AddClickEvent("button", () => clicks++);
        _stage.Game.Run();
        _stage.Click(0, 0);
        Assert.Equal(2, clicks);

        _row.Get<Button>("button")!.Interactable = false;
        // On the locked button just this handler runs: 2 + 10 = 12, where the two earlier ones
        // would have made it 14.
        _row.AddClickEvent("button", () => clicks += 10);
        _stage.Game.Run();
        _stage.Click(0, 0);
        Assert.Equal(2, clicks); // it has to spring back first
        _stage.Game.Run(10);
        Assert.Equal(12, clicks);
        _row.AddClickEvent("nowhere", () => clicks++);
        Assert.Single(_stage.Complaints);
    }

    [Fact]
    public void FieldsAreFilledByTheirNames()
    {
        var auto = Make<Auto>(("imgIcon", "icon", true));
        Assert.Equal("icon", auto.imgIcon?.Name);
        Assert.Equal("txtBelow", auto.txtBelow?.Name);
        Assert.Equal("_goPart", auto._goPart?.Name);
        // This field stays null though a child has its name. txtBelow and _goPart have no link
        // either, but are found by name, txtBelow even one level further down.
        Assert.Null(auto.icon);
    }

    T Make<T>(params (string Name, string Child, bool Exists)[] links) where T : UILink, IFilled, new()
    {
        var node = Stage.Add("row", _stage.Root);
        // The node stays off until the links are in place, so that the component does not start
        // with an empty table.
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
        /// <summary>
        /// Counts the runs of Initialize; 2 in a copy would mean that it was started twice.
        /// </summary>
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
