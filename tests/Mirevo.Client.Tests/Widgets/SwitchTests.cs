/*
 * Checks three controls that choose between states: a switch that cycles through buttons, a toggle
 * that shows matching nodes, and a dropdown that fills its rows from data. Each is built on an
 * inactive node and activated once its parts are in place, so that it starts up complete. The
 * tests then press or set the control and compare what its callbacks were told with what is
 * visible.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class SwitchTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void SwitchGoesRoundItsStates()
    {
        var node = Stage.Add("switch", _stage.Root);
        node.SetActive(false);
        var control = node.Add<SwitchButton>();
        control.Btns = [.. Enumerable.Range(0, 3).Select(i => Stage.AddTarget($"{i}", node).Add<Button>())];
        node.SetActive(true);
        var told = new List<int>();
        control.StateChangeCallback += told.Add;
        _stage.Game.Run();
        // All the buttons lie at the same spot and only the current state's is active, so each
        // click lands on that one and moves on, with 2 wrapping round to 0.
        for (var i = 0; i < 3; i++)
            _stage.Click(0, 0);
        Assert.Equal([1, 2, 0], told);
        // Neither setting CurState nor a switch with isCallback false tells the listener, so the
        // count stays at three.
        control.CurState = 0;
        control.Switch(isCallback: false);
        Assert.Equal((3, 1), (told.Count, control.CurState));
        Assert.Equal([false, true, false], control.Btns.Select(button => button.Node.ActiveSelf));
    }

    [Fact]
    public void ToggleDressesItself()
    {
        var node = Stage.AddTarget("toggle", _stage.Root);
        node.SetActive(false);
        // The inactive text comes first among the children, to show that the label goes to the
        // first active one instead.
        var hidden = Stage.Add("hidden", node).Add<Text>();
        hidden.Node.SetActive(false);
        var text = Stage.Add("text", node).Add<Text>();
        var custom = node.Add<CustomToggle>();
        (custom.OnNodes, custom.OffNodes) = ([Stage.Add("on", node)], [Stage.Add("off", node)]);
        node.SetActive(true);
        var told = new List<bool>();
        custom.InintToggle("Rude name", told.Add);
        Assert.Equal(("", "Rude name", false, true),
            (hidden.Content, text.Content, custom.OnNodes[0]!.ActiveSelf, custom.OffNodes[0]!.ActiveSelf));
        custom.Toggle.IsOn = true;
        // Setting up the toggle in the off state calls nothing; only the change to on is told.
        Assert.Equal([true], told);
        Assert.Equal((true, false), (custom.OnNodes[0]!.ActiveSelf, custom.OffNodes[0]!.ActiveSelf));
    }

    [Fact]
    public void DropDownKeepsItsRows()
    {
        var list = Stage.Add("list", _stage.Root);
        list.SetActive(false);
        var row = Stage.AddTarget("UISelectionChild", list);
        // Fill hands over the row's parts by position, so their order matters. The links have to
        // be there before the list is activated.
        row.Add<LinkedRow>()
            .Fill(Stage.Add("Text", row), Stage.AddTarget("picBake", row), Stage.AddTarget("picChoose", row),
                Stage.AddTarget("picIcon", row));
        row.Find("Text")!.Add<Text>();
        list.Add<LinkedRow>().Fill(row);
        var dropdown = list.Add<UISelectionDropdown>();
        list.SetActive(true);

        var chosen = new List<uint>();
        dropdown.InitUI(
            [.. Enumerable.Range(0, 12)
                .Select(i => new SelectionData { tab = (uint)i, comment = $"race {i}", isChoose = i == 1, dropdownClick = chosen.Add })]);
        // The given row serves only as the template: it is hidden, stays the first child and is
        // skipped below.
        Assert.False(row.ActiveSelf);
        var rows = list.Children.Skip(1).ToArray();
        // picBake is hidden on rows 5, 10 and the last one, 11, and shown on the others.
        Assert.Equal([5, 10, 11], Enumerable.Range(0, 12).Where(i => !rows[i].Find("picBake")!.ActiveSelf));
        Assert.Equal("race 3", rows[3].Find("Text")!.Get<Text>()!.Content);
        // Row 1 is already chosen, so pressing it tells nothing. Row 2 passes on its tab number.
        rows[1].Get<Button>()!.Press();
        rows[2].Get<Button>()!.Press();
        Assert.Equal([2u], chosen);

        // A shorter list reuses the rows it has: 13 children are still the template and twelve
        // rows, ten of them hidden. A null list hides all twelve.
        dropdown.InitUI([new SelectionData(), new SelectionData()]);
        Assert.Equal(13, list.ChildCount);
        Assert.Equal(2, rows.Count(other => other.ActiveSelf));
        dropdown.InitUI(null);
        Assert.DoesNotContain(rows, other => other.ActiveSelf);
    }
}
