using System.Text;
using Mirevo.Client.Framework;
using Mirevo.Client.UI;
using Mirevo.Engine;
using Mirevo.TestKit;

namespace Mirevo.ContentBuilder.Tests;

/// <summary>Whoever has written the class of a window gets a file for it that builds, and sees all controls.</summary>
public class NewWindowTests
{
    /// <summary>A part of one control is a field of its own; the other one shows pictures that only its author knows.</summary>
    static readonly string[] _others = ["UIChat", "UIPopupPlayVideo"];

    [Fact]
    public void TheFirstFileOfEachWindowAndRowOfTheGameIsComplete()
    {
        var faults = new FaultList();
        var sources = SourceTree.Read(Path.Combine(Repository.Root, "content"));
        var build = new Build(sources, faults, new Store(Path.GetTempPath()), new Package(Path.GetTempPath(), faults));
        new ArtStep().Plan(build);
        var parts = new TemplateParts(new Theme(sources.Find("ui/theme.xml")), new WidgetSet(sources.Under("ui/widgets")),
            new ClassIndex([.. ClientCode.Floors, typeof(Node).Assembly]), new AssetStandIns(build.Sprites, build.Graphs), build.Texts,
            faults);
        var classes = ClientCode.Floors.SelectMany(floor => floor.GetTypes())
            .Where(type => type.IsAssignableTo(typeof(Client.UI.UILink)) || type.IsAssignableTo(typeof(IUIMenu)))
            .Where(type => type is { IsAbstract: false, IsGenericTypeDefinition: false } && !_others.Contains(type.Name)).ToArray();

        var unseen = new List<string>();
        foreach (var type in classes)
            faults.Try(() =>
            {
                var file = new SourceFile($"{type.Name}.xml", Encoding.UTF8.GetBytes(NewTemplate.Write(type)));
                unseen.AddRange(TemplateCompiler.Compile(file, parts).Root.GetAllBelow<Component>().Where(IsUnseen)
                    .Select(control => $"{control.Node.Name} of {type.Name}"));
            });
        Assert.DoesNotContain(faults.Sorted(), fault => !fault.IsWarning);
        Assert.Empty(unseen);
        Assert.True(classes.Length > 300);
    }

    static bool IsUnseen(Component control) => control is Selectable or SwitchButton or CustomToggle or TabButtonGroup or CommonMenu
        && !control.Node.GetAllBelow<Graphic>().Any(part => part.RectNode.Size is { X: > 0, Y: > 0 } && part.Color.A > 0);
}
