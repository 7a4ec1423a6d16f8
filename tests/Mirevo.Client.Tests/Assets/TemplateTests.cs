/*
 * Checks how template instances, and the singleton window built on them, come from a resource key,
 * share the loaded resource and end. The constructor registers a template for SomeWindow under Key
 * and then opens the test package, so each test starts with a readable template. SomeWindow writes
 * its lifecycle callbacks into the static _calls, whose order the tests compare. Problems while
 * loading show up in the package's log, which the tests read with TakeLog.
 */
namespace Mirevo.Client.Tests.Assets;

[Collection(nameof(Game))]
public sealed class TemplateTests : IDisposable
{
    const string Key = "UI/Templates/Common/SomeWindow";

    /// <summary>
    /// Static because SomeWindow is created by its base class and knows no test object. xUnit makes
    /// a new TemplateTests for each test but statics stay, so the constructor has to clear it.
    /// </summary>
    static readonly List<string> _calls = [];

    readonly TestPackage _package = new();

    public TemplateTests()
    {
        _calls.Clear();
        _package.AddTemplate(Key, typeof(SomeWindow));
        _package.Open();
    }

    public void Dispose() => _package.Dispose();

    [Fact]
    public void WindowIsMadeOnceFromItsTemplateAndEndsAtOnce()
    {
        Assert.False(SomeWindow.HasInstance);
        SomeWindow.CreateInstance();
        SomeWindow.CreateInstance();
        var window = SomeWindow.Instance;
        Assert.Equal("TemplateRoot/SomeWindow", window.Node.Path);
        // One reference after two CreateInstance calls: the second call took no further hold of
        // the resource.
        Assert.Equal(1, EngineResLoader.GetResHandle(Key)!.RefCount);

        SomeWindow.DestroyInstance();
        Assert.False(SomeWindow.HasInstance);
        Assert.False(EngineResLoader.GetResHandle(Key)!.HasRef);
        Assert.Equal(["initialize", "wake", "destroy", "uninitialize"], _calls);
        SomeWindow.CreateInstance();
        Assert.NotSame(window, SomeWindow.Instance);
    }

    [Fact]
    public void SecondWindowGivesWayToTheFirst()
    {
        SomeWindow.CreateInstance();
        Assert.Null(SomeWindow.Create(new Node("other")));
        Assert.Equal("TemplateRoot/SomeWindow", SomeWindow.Instance.Node.Path);
        // One "initialize" for two attempts: the refused window never reached its Initialize.
        Assert.Single(_calls, "initialize");
    }

    [Fact]
    public void MissingTemplateGivesWayToTheSecondKeyAndIsLoggedOnce()
    {
        SomeWindow.CreateInstance("UI/Templates/Nowhere", Key, true);
        Assert.True(SomeWindow.HasInstance);
        Assert.Equal(["resKey not exsist: UI/Templates/Nowhere"], _package.TakeLog());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WindowWithADamagedTemplateStaysClosedAndIsLoggedOnce(bool isCut)
    {
        var file = _package[_package.FileOf(Key)];
        var bytes = File.ReadAllBytes(file);
        // PK\x3\x4 starts a local entry header in a zip file, so this finds the last entry. With
        // that header at 1000, byte 1080 gets one bit flipped, or the file ends just before it.
        var template = bytes.AsSpan().LastIndexOf("PK\x3\x4"u8) + 80; // behind the head of its entry
        bytes[template] ^= 1;
        File.WriteAllBytes(file, isCut ? bytes[..template] : bytes);
        SomeWindow.CreateInstance();
        Assert.False(SomeWindow.HasInstance);
        Assert.Single(_package.TakeLog());
    }

    [Fact]
    public void ComponentThatTheTemplateLacksIsAdded()
    {
        var parent = new Node("parent");
        // The template was registered with SomeWindow and has no SomeRow, so a non-null row means
        // Create added the component itself.
        var row = TemplateInstance.Create<SomeRow>(Key, true, parent, Vector3.UnitX, Vector3.One * 2, Quaternion.Identity, usePool: false)!;
        Assert.Same(parent, row.Node.Parent);
        Assert.Equal((Vector3.UnitX, Vector3.One * 2), (row.Node.LocalPosition, row.Node.LocalScale));
    }

    [ResourceConfig(Key)]
    public class SomeWindow : TemplateSingleton<SomeWindow>
    {
        protected override void Initialize() => _calls.Add("initialize");

        public override void OnTemplateWake() => _calls.Add("wake");

        public override void OnTemplateDestroy() => _calls.Add("destroy");

        protected override void Uninitialize() => _calls.Add("uninitialize");
    }

    public class SomeRow : TemplateInstance<SomeRow>;
}
