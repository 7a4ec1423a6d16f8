using Mirevo.Engine;

namespace Mirevo.ContentBuilder.Tests;

public sealed class TemplateTests : IDisposable
{
    readonly Workshop _workshop = new();

    public void Dispose() => _workshop.Dispose();

    Plate Open(string text)
    {
        _workshop["ui/Templates/Common/Plate.xml"] = text;
        _workshop.Build();
        Bundle.Open(_workshop.BundleFile("UI/Textures/common"));
        var template = Bundle.Open(_workshop.BundleFile("UI/Templates/Common/Plate"))!.Load<Node>("plate");
        Assert.NotNull(template);
        return template.Copy().Get<Plate>()!;
    }

    [Fact]
    public void IdsBecomeLinksAndFillFields()
    {
        var plate = Open("""
            <panel class="Plate" size="300,200">
              <txt id="Title" style="row" at="t 0,-10" size="200,40" text="#Common_Yes"/>
              <btn id="btnBuy" sprite="ui_btn" at="b 0,10" size="120,50" click="Buy(2)"/>
              <img id="count" sprite="ui_row" enter="Buy(3)"><c.InputField textControl="@typed"/><txt id="typed" style="row"/></img>
              <item id="row" class="Plate" off="on"><txt id="Title" style="row" text="row"/></item>
            </panel>
            """);
        Assert.Equal("Yes", plate.Title!.Content);
        Assert.Same(plate.BuyButton!.Node, plate.Find("btnBuy"));
        plate.BuyButton.OnClick.Invoke();
        Assert.Equal(2, plate.Bought);
        plate.Find("count")!.Get<InputField>()!.OnSubmit.Invoke("some");
        Assert.Equal(2 + 3, plate.Bought);

        // A row is a scope of its own, and knows its own name.
        var row = plate.Find("row")!;
        Assert.False(row.ActiveSelf);
        Assert.Equal("row", row.Get<Plate>()!.Title!.Content);
        Assert.Same(row, row.Get<Plate>()!.Find("row"));
    }

    [Fact]
    public void FieldsOfAllKindsArriveInTheGame()
    {
        var plate = Open("""
            <panel class="Plate" size="300,200">
              <c.Plate Price="4.5" Ground="$lantern:0.5" Fade="0,0 1,2" Stars="@a @- @b">
                <f.Wares><Fruit Name="pear" Weight="7" Picture="@a"/></f.Wares>
                <f.Counts><i key="one" value="1"/></f.Counts>
              </c.Plate>
              <img id="a" sprite="ui_row"/><node id="b"/>
            </panel>
            """);
        Assert.Equal((4.5f, 1f), (plate.Price, plate.Fade.At(.5f)));
        Assert.Equal(Palette.Of("lantern").WithAlpha(.5f), plate.Ground);
        Assert.Equal([plate.Find("a"), null, plate.Find("b")], plate.Stars);
        var fruit = Assert.IsType<Fruit>(Assert.Single(plate.Wares));
        Assert.Equal(("pear", 7), (fruit.Name, fruit.Weight));
        Assert.Same(plate.Find("a"), fruit.Picture!.Node);
        Assert.Equal(1, plate.Counts["one"]);
    }

    [Theory]
    [InlineData("at=\"tr -20,-10\" size=\"40,30\"", 240, 160, 40, 30)]
    [InlineData("fill=\"10,20,30,40\"", 10, 40, 260, 140)]
    [InlineData("dock=\"t 60\"", 0, 140, 300, 60)]
    [InlineData("dock=\"l 50\"", 0, 0, 50, 200)]
    [InlineData("", 0, 0, 300, 200)]
    [InlineData("at=\"bl 5,6\" sprite=\"ui_row\"", 5, 6, 40, 20)]
    [InlineData("at=\"c\" size=\"100,50\" pivot=\"0,0\"", 100, 75, 100, 50)]
    public void ElementsStandWhereTheyAreTold(string place, float left, float bottom, float width, float height)
    {
        var plate = Open($"<panel class=\"Plate\" size=\"300,200\"><img id=\"a\" {place}/></panel>");
        var rect = (RectNode)plate.Find("a")!;
        var corner = rect.OffsetMin + plate.RectNode.Size * rect.AnchorMin;
        Assert.Equal((left, bottom, width, height), (corner.X, corner.Y, rect.Size.X, rect.Size.Y));
    }

    [Fact]
    public void LayoutsAreSolvedWhenAWindowOpens()
    {
        var plate = Open("""
            <panel class="Plate" size="300,200">
              <row id="line" at="c" fit="wh" gap="10" pad="5,5,5,5"><img id="a" size="40,30"/><img id="b" size="60,20"/></row>
            </panel>
            """);
        Assert.Equal(new Vector2(120, 40), ((RectNode)plate.Find("line")!).Size);
        Assert.Equal(new Vector2(60, 20), ((RectNode)plate.Find("b")!).Size);
    }

    [Fact]
    public void WidgetsTakeParametersChildrenAndChanges()
    {
        _workshop["ui/widgets.xml"] = """
            <widgets>
              <widget name="Tag" size="80,40" text="none" label="">
                <img sprite="ui_btn"><txt id="{label}" name="letters" style="row" text="{text}"/><slot/></img>
              </widget>
              <widget name="TwoTags"><row><Tag text="{first}"/><Tag text="second" label="Title"/></row></widget>
            </widgets>
            """;
        var plate = Open("""
            <panel class="Plate" size="300,200">
              <TwoTags first="one"/>
              <Tag id="own"><set id="letters" text="changed" color="$coral"/><node id="child"/></Tag>
            </panel>
            """);
        Assert.Equal("second", plate.Title!.Content);
        var own = (RectNode)plate.Find("own")!;
        Assert.Equal(new Vector2(80, 40), own.Size);
        Assert.Same(own, plate.Find("child")!.Parent);
        Assert.Equal(("changed", Palette.Of("coral")), (own.GetBelow<Text>()!.Content, own.GetBelow<Text>()!.Color));
    }

    [Fact]
    public void RowsOfAListWaitBesideItsContent()
    {
        var plate = Open(
            "<panel class=\"Plate\" size=\"300,200\"><list id=\"list\" gap=\"4\"><item id=\"row\" class=\"Plate\" size=\"300,40\"/></list></panel>");
        var view = plate.Find("list")!.Get<ScrollView>()!;
        Assert.Equal(0, view.Content!.ChildCount);
        Assert.False(plate.Find("row")!.ActiveSelf);
    }
}
