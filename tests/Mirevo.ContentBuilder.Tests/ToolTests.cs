using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

public sealed class ToolTests
{
    [Fact]
    public void TheScanFindsNamesThatCodeLooksUp()
        => Assert.Equal([("Drawer", null), ("Sum", typeof(Text))], LinkScan.NamesIn(typeof(Till)).OrderBy(name => name.Name));

    [Fact]
    public void ANewWindowFileHasAllThatItsClassNeeds()
    {
        using var workshop = new Workshop { ["ui/theme.xml"] = "<theme><text name=\"body\" size=\"20\" color=\"$paper\"/></theme>",
            ["ui/Templates/Till.xml"] = NewTemplate.Write(typeof(Till)) };
        workshop.Build();
        var ids = TemplateXml.Read(new SourceFile("a",
            System.Text.Encoding.UTF8.GetBytes(NewTemplate.Write(typeof(Till))))).Children[0].Children.Select(
                child => child.Attributes["id"]);
        Assert.Equal(["Picture", "Drawer", "Sum"], ids.Order(StringComparer.Ordinal).OrderBy(id => id != "Picture"));
    }

    [Fact]
    public void TheRowThatIsDeclaredAfterAListIsWhatItCopies()
    {
        var parts = System.Xml.Linq.XElement.Parse(NewTemplate.Write(typeof(Shelf))).Element("col")!.Elements().ToArray();
        Assert.Equal(["ListV", "panel"], parts.Select(part => part.Name.LocalName));
        Assert.Equal("First", (string?)parts[0].Element("item")?.Attribute("id"));
    }

    [Fact]
    public void WhoHasOnlyTheClassIsToldWhatWritesItsFile()
    {
        using var workshop = new Workshop();
        workshop.Build(out var faults, code: Client.Framework.ClientCode.Floors);
        Assert.Contains("./tools/content new UIPopupTips Common",
            Assert.Single(faults, fault => fault.File == "content/ui/Templates/Common/UIPopupTips.xml").Text);
    }

    [Theory]
    [InlineData("<panel class=\"Till\" size=\"9,9\"><node id=\"Sum\"/><img id=\"Picture\"/></panel>", "UI201")]
    [InlineData("<panel class=\"Plate\" size=\"90,90\"><txt style=\"row\" at=\"c\" size=\"60,30\" text=\"#Match_1\"/></panel>", "UI202")]
    public void LikelyMistakesAreWarnings(string text, string code)
    {
        using var workshop = new Workshop { ["ui/Templates/A.xml"] = text };
        Assert.True(workshop.Build(out var faults) > 0);
        Assert.All(faults, fault => Assert.Equal((code, true), (fault.Code, fault.IsWarning)));
        Assert.NotEmpty(faults);
    }

    public sealed class Shelf : UILink
    {
        public ScrollView? Tills;
        public Till? First, Other;
    }
}
