/*
 * Checks panels that are attached to windows, and a pooled object shown inside one. The test class
 * plays the window: UIAttachManager hands it a panel through OnAttach, and _attached keeps what
 * came. Templates for the panel and an effect are put into a test package before it is opened.
 * Since a hidden panel is kept for a while and then destroyed, Wait moves the game's time on by
 * seconds.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class PanelTests : IDisposable, IUIMenu
{
    const string PanelKey = "UI/Templates/Hall/Panel", EffectKey = "Effects/Flame";

    readonly TestPackage _package = new();
    readonly List<(object Panel, object? Param)> _attached = [];
    readonly Node _root = new("root");

    public PanelTests()
    {
        _package.AddTemplate(PanelKey, typeof(Panel));
        _package.AddTemplate(EffectKey, typeof(Light));
        _package.Open();
    }

    bool IUIMenu.IsPopup => false;

    UntilAttribute IUIMenu.Until { get; } = new(Stay.Lobby);

    Canvas?[] IUIMenu.CanvasList => [];

    void IUIMenu.Close() { }

    void IUIMenu.OnAttach(object attachUI, object? param) => _attached.Add((attachUI, param));

    public void Dispose() => _package.Dispose();

    /// <summary>
    /// Tab 2 has no panel and gives an empty name; 1 and 0 give names that are complained about as
    /// missing classes. The complaint is written only on request.
    /// </summary>
    [Theory]
    [InlineData(1, "UIHallEggCommon", "there is no  class named: UIHallEggCommon")]
    [InlineData(2, "", "Attach Tab : 2not support!!!")]
    [InlineData(0, "None", "there is no  class named: None")]
    public void NumbersNameTheirPanels(uint tab, string name, string complaint)
    {
        var lines = new List<string>();
        var least = Log.Least;
        // Info lines must pass the filter to be collected. The filter and the event are shared, so
        // both are put back before the last check.
        Log.Least = LogKind.Info;
        Action<LogKind, string, string?> note = (_, text, _) => lines.Add(text);
        Log.Written += note;
        Assert.Equal(name, UIAttachButton.GetAttachNameByTab(tab));
        Assert.Empty(lines);
        Assert.Equal(name, UIAttachButton.GetAttachNameByTab(tab, bShowLog: true));
        Log.Written -= note;
        Log.Least = least;
        Assert.Equal([complaint], lines);
    }

    [Fact]
    public void WindowsShareAPanelUntilItWasHiddenLong()
    {
        UIAttachManager.Attach<Panel>(this, _root, 1);
        UIAttachManager.Attach<Panel>(this, _root, 2);
        var panel = Assert.IsType<Panel>(_attached[0].Panel);
        // Both calls give the same panel, each with its own parameter.
        Assert.Equal([(panel, 1), (panel, 2)], _attached);
        Assert.Same(panel, UIAttachManager.Instance.Get(nameof(Panel)));

        panel.Open();
        Wait(70);
        Assert.True(panel.IsShow); // an open one stays, however old
        // After another opening the time counts from the closing: 20 seconds later the panel still
        // lives, and 55 seconds later it is gone.
        panel.Open();
        Wait(5);
        panel.Close();
        Wait(20);
        Assert.False(panel.IsDestroyed);
        Wait(35);
        Assert.True(panel.IsDestroyed);
        Assert.Null(UIAttachManager.Instance.Get(nameof(Panel)));
    }

    [Fact]
    public void PanelThatEndedWithItsWindowIsMadeAnew()
    {
        UIAttachManager.Attach<Panel>(this, _root);
        // The panel ends with its parent while the manager may still know it; a second attach must
        // not hand out the dead one.
        _root.DestroyNow();
        UIAttachManager.Attach<Panel>(this, new Node("other"));
        Assert.False(((Panel)_attached[1].Panel).IsDestroyed);
        Assert.Same(_attached[1].Panel, UIAttachManager.Instance.Get(nameof(Panel)));
    }

    [Fact]
    public void UnknownPanelsAreRefused()
    {
        // The name None is passed over quietly, an unknown name throws, and so does PlayerData,
        // which exists as a type but is not accepted as a panel.
        UIAttachManager.Attach("None", "Anywhere", this, _root);
        Assert.Throws<TypeLoadException>(() => UIAttachManager.Attach("UIHallNowhere", "Anywhere", this, _root));
        Assert.Throws<TypeLoadException>(() => UIAttachManager.Attach(nameof(PlayerData), "Mirevo.Client.Framework", this, _root));
        Assert.Empty(_attached);
    }

    [Fact]
    public void LivingPanelsHearOfNewTables()
    {
        var panel = Assert.IsType<Panel>(Panel.OpenUI(_root));
        // A closed panel still hears of new tables; once destroyed it no longer does, and the
        // count stays at 1.
        panel.Close();
        ActivityManager.Instance.ReloadTableData.Invoke();
        Assert.Equal(1, panel.Reloads);
        panel.Node.DestroyNow();
        ActivityManager.Instance.ReloadTableData.Invoke();
        Assert.Equal(1, panel.Reloads);
    }

    [Fact]
    public void PooledObjectGoesBackAsItCame()
    {
        var holder = new Node("holder");
        holder.SetActive(false);
        var shown = holder.Add<UIAutoAllowSceneObject>();
        // The path is set while the holder is inactive, since activation fetches the object.
        shown.ResPath = EffectKey;
        holder.SetActive(true);
        var effect = shown.Obj!;
        Assert.Equal((Layers.UI, holder), (effect.Layer, effect.Parent));
        holder.DestroyNow();
        // The effect outlives its holder because it went back to the pool, with its layer set
        // back; the next request for the key gets the same object.
        Assert.False(effect.IsDestroyed);
        Assert.Equal(Layers.Default, effect.Layer);
        Assert.Same(effect, SceneObjectPoolMgr.Alloc(EffectKey));
    }

    /// <summary>
    /// Four frames of a quarter second make one second, so 70 seconds take 280 frames.
    /// </summary>
    void Wait(int seconds) => _package.Game.Run(4 * seconds, .25f);

    public class Panel : UIAttach
    {
        public int Reloads { get; private set; }

        public static UIAttach? OpenUI(Node parent) => Create(PanelKey, true, parent);

        /// <summary>
        /// Counts the calls, so a test can see whether this panel was reached.
        /// </summary>
        public override void ReloadUI() => Reloads++;
    }
}
