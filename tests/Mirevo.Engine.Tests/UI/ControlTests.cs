namespace Mirevo.Engine.Tests;

[Collection(nameof(Game))]
public class ControlTests : IDisposable
{
    readonly Stage _stage = new();
    readonly List<string> _log = [];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void ALockedButtonIsSilentButLetsOthersHear()
    {
        var node = Stage.Add("button", _stage.Root);
        node.Add<Text>().Content = "Buy";
        var button = node.Add<Button>(); // takes the text as what it shows and what is hit
        button.OnClick.Add(() => _log.Add("bought"));
        button.OnClick.Add(() => throw new InvalidOperationException("broken listener"));
        button.OnClick.Add(() => _log.Add("told"));
        node.Add<PointerTrigger>().On(PointerKind.Click).Add(_ => _log.Add("heard"));
        _stage.Click(0, 0);
        node.Parent!.GetOrAdd<CanvasGroup>().Interactable = false;
        _stage.Click(0, 0);
        Assert.Equal("bought, told, heard, heard", string.Join(", ", _log));
        Assert.True(_stage.Complaints.Count == 1, string.Join("\n", _stage.Complaints));
        _stage.Game.Run(20);
        Assert.Equal(Color.White, node.Get<Text>()!.Color);
        Assert.Equal(button.DisabledColor, node.Get<Text>()!.Tint);
        node.Parent!.Get<CanvasGroup>()!.Interactable = true;
        _stage.Click(0, 0);
        Assert.Equal(["bought", "told", "heard"], _log[^3..]);
        _stage.Game.Run(20);
        Assert.NotEqual(button.DisabledColor, node.Get<Text>()!.Tint);
    }

    [Fact]
    public void OneToggleOfAGroupIsOn()
    {
        var group = _stage.Root.Add<ToggleGroup>();
        var toggles = new Toggle[3];
        for (var i = 0; i < 3; i++)
        {
            var index = i;
            toggles[i] = Stage.AddTarget($"{i}", _stage.Root, 150 * i).Add<Toggle>();
            toggles[i].Group = group;
            toggles[i].OnChanged.Add(on => _log.Add($"{index} {on}"));
        }
        toggles[0].IsOn = true;
        _stage.Click(150, 0);
        _stage.Click(150, 0); // the lit one stays
        toggles[1].Node.SetActive(false);
        Assert.True(toggles[1].IsOn);
        Assert.False(group.AnyOn);
        toggles[2].SetIsOn(true, notify: false);
        toggles[1].Node.SetActive(true);
        Assert.Equal("0 True, 0 False, 1 True, 2 False", string.Join(", ", _log));
        group.AllowNone = true;
        _stage.Click(150, 0);
        Assert.Equal(("1 False", false), (_log[^1], group.AnyOn));
    }

    [Fact]
    public void ASliderFollowsTheFinger()
    {
        var track = Stage.AddTarget("track", _stage.Root, 0, 0, 200, 20);
        var slider = track.Add<Slider>();
        slider.Fill = new RectNode("fill", track) { AnchorMin = Vector2.Zero, SizeDelta = Vector2.Zero };
        (slider.Min, slider.Max, slider.Whole) = (10, 20, true);
        slider.OnChanged.Add(value => _log.Add($"{value}"));
        _stage.Touch(TouchPhase.Began, 0, 0);
        _stage.Touch(TouchPhase.Moved, 42, 0);
        _stage.Touch(TouchPhase.Moved, 300, 0);
        _stage.Touch(TouchPhase.Ended, 300, 0);
        Assert.Equal("15, 17, 20", string.Join(", ", _log));
        slider.Normalized = .2f;
        Assert.Equal(40, slider.Fill.Size.X, .01f);
    }

    [Fact]
    public void AListIsPulledAndComesBack()
    {
        var view = AddList(rows: 10, out var content);
        view.OnChanged.Add(position => _log.Add($"{position.Y:0.00}"));
        _stage.Game.Run();
        Assert.Equal(1, view.VerticalPosition);

        var bar = Stage.Add("bar", _stage.Root, 500).Add<Scrollbar>();
        view.VerticalBar = bar;
        view.VerticalPosition = .25f;
        Assert.Equal(.25f, view.VerticalPosition, .001f);
        Assert.Equal(600, content.AnchoredPosition.Y, .1f);
        _stage.Game.Run();
        Assert.Equal((.25f, .2f), (MathF.Round(bar.Value, 3), bar.Size));
        bar.Value = .75f;
        Assert.Equal(200, content.AnchoredPosition.Y, .1f);

        view.VerticalPosition = 1;
        _stage.Touch(TouchPhase.Began, 0, 50);
        _stage.Touch(TouchPhase.Moved, 0, -50);
        var pulled = (1 - 1 / (.55f * 90 / 200 + 1)) * 200; // the way after the threshold of 10
        Assert.Equal(-pulled, content.AnchoredPosition.Y, .1f);
        _stage.Touch(TouchPhase.Ended, 0, -50);
        _stage.Game.Run(60);
        Assert.Equal(0, content.AnchoredPosition.Y, .01f);
        Assert.Equal(Vector2.Zero, view.Velocity);
        _log.Clear();
        _stage.Game.Run(5);
        Assert.Empty(_log);
    }

    [Fact]
    public void AThrownListRunsOnAndStopsAtItsEnd()
    {
        var view = AddList(rows: 10, out var content);
        view.Movement = ScrollMovement.Clamped;
        _stage.Touch(TouchPhase.Began, 0, -90);
        for (var y = -70; y <= 90; y += 80)
            _stage.Touch(TouchPhase.Moved, 0, y);
        _stage.Touch(TouchPhase.Ended, 0, 90);
        var released = content.AnchoredPosition.Y;
        _stage.Game.Run(5);
        Assert.True(content.AnchoredPosition.Y > released + 50, "it did not run on");
        _stage.Game.Run(200);
        Assert.Equal(0, view.VerticalPosition, .001f);

        while (content.ChildCount > 1)
            content.Child(0).DestroyNow();
        _stage.Game.Run(2);
        Assert.Equal(0, view.NormalizedPosition.Y); // all of it is seen: a number all the same
    }

    // d down, keys by name, 'text' typed, (composed). Expected: text, caret and what was told.
    [Theory]
    [InlineData("'ab' 'c'", "abc|", "ab abc")]
    [InlineData("'abc' Left Backspace 'x'", "ax|c", "abc ac axc")]
    [InlineData("'e\u0301a' Backspace Backspace", "|", "e\u0301a e\u0301 ")]
    [InlineData("'a' (ni) 'b'", "ab|", "a ab")]
    [InlineData("'a' (ni)", "a|", "a")]
    [InlineData("'abcdefgh'", "abcdef|", "abcdef")]
    [InlineData("'abc' ^A 'x' ^A ^C ^V ^V", "xx|", "abc x xx")]
    [InlineData("'abc' Enter", "abc|", "abc end:abc")]
    [InlineData("'abc' Escape", "old|", "abc old end:old")]
    [InlineData("'a\nb\tc'", "abc|", "abc")]
    public void TypesText(string script, string expected, string told)
    {
        var node = Stage.AddTarget("field", _stage.Root, 0, 0, 300, 40);
        var field = node.Add<InputField>();
        field.TextControl = Stage.Add("text", node, 0, 0, 280, 30).Add<Text>();
        field.CharacterLimit = 6;
        field.Text = script.Contains("Escape") ? "old" : "";
        _stage.Click(0, 0);
        Assert.True(field.IsFocused);
        if (script.Contains("Escape"))
            _stage.Press(KeyCode.A, KeyMods.Control);
        field.OnChanged.Add(_log.Add);
        field.OnEndEdit.Add(text => _log.Add("end:" + text));
        foreach (var step in script.Split(' '))
        {
            if (step[0] == '\'')
                _stage.Type(step.Trim('\''));
            else if (step[0] == '(')
                Compose(step.Trim('(', ')'));
            else if (step[0] == '^')
                _stage.Press(Enum.Parse<KeyCode>(step[1..]), KeyMods.Control);
            else
                _stage.Press(Enum.Parse<KeyCode>(step));
        }
        Assert.Equal(expected, field.Text.Insert(field.Caret, "|"));
        Assert.Equal(told, string.Join(' ', _log));
        if (script.EndsWith("(ni)"))
            Assert.Equal("ani", field.TextControl.Content);

        void Compose(string text)
        {
            Input.Send(InputEvent.Composition(text, text.Length));
            _stage.Game.Run();
        }
    }

    [Fact]
    public void ALongLineIsNeverCutWithinACharacter()
    {
        var node = Stage.AddTarget("field", _stage.Root, 0, 0, 300, 40);
        var field = node.Add<InputField>();
        field.TextControl = Stage.Add("text", node, 0, 0, 100, 30).Add<Text>();
        field.Text = string.Concat(Enumerable.Repeat("😀", 20));
        _stage.Click(0, 0);
        for (var width = 60f; width < 90; width += .25f)
        {
            field.TextControl.RectNode.SetSize(new Vector2(width, 30));
            field.Caret = field.Text.Length;
            Assert.DoesNotContain(System.Text.Rune.ReplacementChar, field.TextControl.Content.EnumerateRunes());
        }
    }

    [Theory]
    [InlineData("Hello 😀", 6, 1, 0)]
    [InlineData("Hello\n", 5, -1, -1)]
    public void TheCaretStandsBehindTheLastCharacter(string text, int before, int right, int up)
    {
        var shown = Stage.Add("text", _stage.Root, 0, 0, 280, 90).Add<Text>();
        shown.Content = text;
        var (from, to) = (shown.PlaceOf(before), shown.PlaceOf(text.Length));
        Assert.Equal((right, up), (MathF.Sign(to.X - from.X), MathF.Sign(to.Y - from.Y)));
        Assert.Equal(text.Length, shown.IndexAt(to + Vector2.One));
    }

    /// <summary>The second half of such a character changes the colour of the first.</summary>
    [Fact]
    public void AClickNeverLeadsIntoACharacter()
    {
        var node = Stage.AddTarget("field", _stage.Root, 0, 0, 300, 40);
        var field = node.Add<InputField>();
        field.TextControl = Stage.Add("text", node, 0, 0, 280, 30).Add<Text>();
        var left = field.TextControl.RectNode.Rect.X;
        field.Text = "👩🏽";
        for (var x = 0; x < 60; x++)
        {
            _stage.Click(left + x, 0);
            _stage.Game.Run(40); // or it would be a double click
            Assert.Contains(field.Caret, (int[])[0, 4]);
        }
    }

    [Fact]
    public void AClickIntoALongLineHitsTheLetterThatIsSeenThere()
    {
        const int Clicked = 3;
        var node = Stage.AddTarget("field", _stage.Root, 0, 0, 120, 40);
        var field = node.Add<InputField>();
        field.TextControl = Stage.Add("text", node, 0, 0, 100, 30).Add<Text>();
        field.Text = string.Concat(Enumerable.Repeat("0123456789", 5));
        var place = field.TextControl.PlaceOf(Clicked).X;
        _stage.Click(place, 0);
        Assert.Equal(Clicked, field.Caret);
        _stage.Game.Run(40); // or it would be a double click
        field.Caret = field.Text.Length;
        var hidden = field.Text.Length - field.TextControl.Content.Length;
        _stage.Click(place, 0);
        Assert.Equal(hidden + Clicked, field.Caret);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoDragsOverALongLineMarksWhatIsSeenThere(bool hasFocus)
    {
        var node = Stage.AddTarget("field", _stage.Root, 0, 0, 120, 40);
        var field = node.Add<InputField>();
        field.TextControl = Stage.Add("text", node, 0, 0, 100, 30).Add<Text>();
        field.Text = string.Concat(Enumerable.Repeat("0123456789", 5));
        if (hasFocus)
        {
            field.Focus();
            field.Caret = 0;
        }
        var (from, to) = (field.TextControl.PlaceOf(1).X, field.TextControl.PlaceOf(5).X);
        _stage.Touch(TouchPhase.Began, from, 0);
        _stage.Touch(TouchPhase.Moved, (from + to) / 2, 0);
        _stage.Touch(TouchPhase.Moved, to, 0);
        _stage.Touch(TouchPhase.Ended, to, 0);
        _stage.Press(KeyCode.C, KeyMods.Control);
        Assert.Equal("1234", Clipboard.Text);
    }

    [Fact]
    public void AProposedTextIsReplacedByWhatIsTypedAfterTheFirstClick()
    {
        var node = Stage.AddTarget("field", _stage.Root, 0, 0, 300, 40);
        var field = node.Add<InputField>();
        field.TextControl = Stage.Add("text", node, 0, 0, 280, 30).Add<Text>();
        (field.SelectsAll, field.Text) = (true, "proposal");
        _stage.Click(0, 0);
        _stage.Type("own");
        Assert.Equal("own", field.Text);
    }

    [Fact]
    public void AFieldEndsItsEditWhenAnotherControlIsPressedOrItIsHidden()
    {
        var fields = new InputField[2];
        for (var i = 0; i < 2; i++)
        {
            var node = Stage.AddTarget($"{i}", _stage.Root, 200 * i);
            fields[i] = node.Add<InputField>();
            fields[i].TextControl = Stage.Add("text", node).Add<Text>();
            fields[i].OnEndEdit.Add(_log.Add);
        }
        _stage.Click(0, 0);
        _stage.Type("one");
        _stage.Click(200, 0);
        _stage.Type("two");
        fields[1].Node.SetActive(false);
        _stage.Type("three");
        Assert.Equal("one, two", string.Join(", ", _log));
        Assert.False(fields[1].IsFocused);
    }

    /// <summary>A window may give its field the focus at once, and still closes at the first Escape.</summary>
    [Fact]
    public void EscapeLeadsBackUnlessItUndoesSomething()
    {
        var node = Stage.AddTarget("field", _stage.Root, 0);
        var field = node.Add<InputField>();
        field.TextControl = Stage.Add("text", node).Add<Text>();
        field.Text = "one";
        foreach (var typed in new[] { "!", "" })
        {
            field.Focus();
            _stage.Type(typed);
            _stage.Press(KeyCode.Escape);
            Assert.Equal(("one", false, typed == ""), (field.Text, field.IsFocused, Input.BackPressed));
        }
        _stage.Press(KeyCode.Escape);
        Assert.True(Input.BackPressed);
    }

    /// <summary>Whoever writes a letter always sees the last words.</summary>
    [Fact]
    public void LongTextsWrapAndTheCaretStaysInSight()
    {
        var node = Stage.AddTarget("field", _stage.Root, 0, 0, 200, 60);
        var field = node.Add<InputField>();
        (field.TextControl, field.LineMode) = (Stage.Add("text", node, 0, 0, 200, 60).Add<Text>(), LineMode.NewLine);
        field.Focus();
        var shown = field.TextControl;
        _stage.Type("one");
        Assert.Equal((1, 0), (shown.Lines.Length, shown.RectNode.AnchoredPosition.Y));
        _stage.Type(string.Concat(Enumerable.Repeat(" and another word", 20)));
        Assert.True(shown.Lines.Length > 5);
        Assert.InRange(shown.PlaceOf(field.Caret).Y + shown.RectNode.AnchoredPosition.Y, -30, 30);
    }

    [Fact]
    public void ADropDownOpensItsListOverEverything()
    {
        var node = Stage.AddTarget("drop", _stage.Root, 0, 0, 100, 40);
        var drop = node.Add<DropDown>();
        foreach (var name in new[] { "one", "two", "three" })
            drop.Options.Add(new DropDownOption { Text = name });
        drop.Caption = Stage.Add("caption", node).Add<Text>();
        drop.Template = Stage.Add("template", node, 0, -100, 100, 150);
        var content = Stage.Add("content", drop.Template, 0, 0, 100, 150);
        drop.Template.Add<ScrollView>().Content = content;
        content.Add<ColumnLayout>();
        content.Add<SizeFitter>().Height = Fit.Preferred;
        var row = Stage.AddTarget("row", content, 0, 0, 100, 50);
        row.Add<Toggle>();
        row.Add<LayoutElement>().PreferredHeight = 50;
        row.Get<LayoutElement>()!.PreferredWidth = 100;
        Stage.Add("label", row).Add<Text>();
        drop.Template.SetActive(false);
        drop.OnChanged.Add(value => _log.Add($"{value}"));

        _stage.Click(0, 0);
        Assert.Equal("List", node.Child(node.ChildCount - 1).Name);
        _stage.Click(0, -100); // the second row
        Assert.Equal(("1", "two", false), (string.Join(' ', _log), drop.Caption.Content, drop.IsOpen));
        _stage.Click(0, 0);
        Assert.Equal("two", node.GetAllBelow<Toggle>().Single(row => row.IsOn).Node.GetBelow<Text>()!.Content);
        _stage.Click(500, 300);
        _stage.Game.Run();
        Assert.False(drop.IsOpen);
        Assert.Null(_stage.Root.Find("Blocker"));

        node.AnchoredPosition = new Vector2(0, -300); // no room below
        drop.Show();
        _stage.Click(0, -300 + 150);
        Assert.Equal("one", drop.Caption.Content);

        drop.Options.RemoveAt(2);
        drop.Show();
        Assert.Equal(100, ((RectNode)node.Find("List")!).Rect.Height); // no empty space

        _stage.Press(KeyCode.Escape);
        Assert.Equal((false, false), (drop.IsOpen, Input.BackPressed)); // the window around it stays
        _stage.Press(KeyCode.Escape);
        Assert.True(Input.BackPressed);
    }

    ScrollView AddList(int rows, out RectNode content)
    {
        var node = Stage.AddTarget("list", _stage.Root, 0, 0, 300, 200);
        content = new RectNode("content", node) { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1),
            SizeDelta = Vector2.Zero, AnchoredPosition = Vector2.Zero };
        var column = content.Add<ColumnLayout>();
        column.ControlSize = Axes.Horizontal;
        content.Add<SizeFitter>().Height = Fit.Preferred;
        for (var i = 0; i < rows; i++)
            Stage.Add($"row {i}", content);
        var view = node.Add<ScrollView>();
        (view.Content, view.Horizontal) = (content, false);
        return view;
    }
}
