/*
 * Checks the texts that are cut, shrunk or set running when they are too long for their place.
 * Make puts a main and a second text under one holder and adds the widget to it; MakeFocused also
 * hands both texts to a FocusedText. The second text is active only while a title runs, following
 * the main one so that the loop shows no gap in its motion.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class ScrollingTests : IDisposable
{
    readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    (T Scroll, Text Main, Text Sub) Make<T>() where T : Component, new()
    {
        var place = Stage.Add("place", _stage.Root, width: 300, height: 30);
        var (main, sub) = (Stage.Add("txt_main", place).Add<Text>(), Stage.Add("txt_sub", place).Add<Text>());
        return (place.Add<T>(), main, sub);
    }

    (T Scroll, Text Main, Text Sub) MakeFocused<T>() where T : FocusedText, new()
    {
        var made = Make<T>();
        (made.Scroll.txtMain, made.Scroll.txtSub) = (made.Main, made.Sub);
        return made;
    }

    /// <summary>
    /// A wide character weighs two, a Latin letter one. A weight of 14 still fits, while 16 is cut
    /// to 12 and gets dots: twelve letters or six Chinese characters. Text with tags is left whole,
    /// and line breaks are dropped.
    /// </summary>
    [Theory]
    [InlineData("fourteen wide!", "fourteen wide!")]
    [InlineData("sixteen letters!", "sixteen lett...")]
    [InlineData("一二三四五六七八", "一二三四五六...")]
    [InlineData("<color=red>sixteen letters</color>", "<color=red>sixteen letters</color>")]
    [InlineData("two\nlines", "twolines")]
    public void LongTitlesAreCutByTheirWeight(string title, string shown)
    {
        var (scroll, main, sub) = MakeFocused<ScrollText>();
        scroll.SetText(title);
        Assert.Equal((shown, false), (main.Content, sub.Node.ActiveSelf));
        Assert.Equal(main.PreferredWidth, scroll.PreferredWidth);
    }

    [Fact]
    public void FocusedTitleRunsWithoutEnd()
    {
        var (scroll, main, sub) = MakeFocused<ScrollText>();
        scroll.speed = 100;
        scroll.SetText("a title that is much too long");
        scroll.Focus(true);
        Assert.Equal(("a title that is much too long", true), (main.Content, sub.Node.ActiveSelf));
        // One round is the text's width plus the gap, so the second text starts exactly one period
        // behind the main one.
        var period = main.PreferredWidth + scroll.scrollGap;
        Assert.Equal(period, sub.RectNode.AnchoredPosition.X);
        // Ten frames of .1 at speed 100 move both texts by 100.
        _stage.Game.Run(10, .1f);
        Assert.Equal((-100, period - 100), (main.RectNode.AnchoredPosition.X, sub.RectNode.AnchoredPosition.X), new Near());
        // Together with the ten frames before, this travels just over one period. With a period of
        // 305 it is 21 more frames, 310 in all, so the main text has left on the left and been put
        // behind the other, at 2 * 305 - 310 = 300.
        _stage.Game.Run((int)(period / 10) - 9, .1f);
        Assert.True(main.RectNode.AnchoredPosition.X > period - 20);
        // Losing focus cuts the title again and puts it back at 0.
        scroll.Focus(false);
        Assert.Equal(("a title that...", 0f), (main.Content, main.RectNode.AnchoredPosition.X));
    }

    [Fact]
    public void GoodsRunOnlyBeyondTheirPlace()
    {
        var (scroll, main, sub) = MakeFocused<ScrollMallText>();
        // Focus alone does not make the text run; it also has to be wider than MaxSizeX. The text
        // is set again below so that the new limit is applied.
        scroll.Focus(true);
        scroll.SetText("WWWWWWWWWWWW");
        Assert.False(sub.Node.ActiveSelf);
        scroll.MaxSizeX = 60;
        scroll.SetText("WWWWWWWWWWWW");
        Assert.Equal((60f, true), (scroll.PreferredWidth, sub.Node.ActiveSelf));
    }

    /// <summary>
    /// At a limit of 160, a name that fits at 18 is shrunk and stays still. One that would not fit
    /// even then keeps size 20 and runs.
    /// </summary>
    [Theory]
    [InlineData("Newt", 20, false)]
    [InlineData("eighteen letters i", 18, false)]
    [InlineData("Wide but few WWWW", 20, true)]
    [InlineData("iiiiiiiiiiiiiiiiiiiiiiiiiii", 20, true)]
    public void NamesGetSmallerBeforeTheyRun(string name, int fontSize, bool runs)
    {
        var (scroll, main, sub) = Make<ScrollRoleText>();
        (scroll.txtMain, scroll.txtSub, scroll.MaxSizeX) = (main, sub, 160);
        scroll.SetText(name);
        Assert.Equal((fontSize, runs), (scroll.FontSize, sub.Node.ActiveSelf));
        var width = scroll.RectNode.Size.X;
        // Clearing the text first makes the next call lay the name out afresh. The trailing line
        // break must change neither the text nor the width.
        scroll.SetText("");
        scroll.SetText(name + "\n");
        Assert.Equal((name, width), (scroll.Text, scroll.RectNode.Size.X));
    }

    [Fact]
    public void SlantedNamesGetMoreRoom()
    {
        var (scroll, main, sub) = Make<ScrollRoleText>();
        (scroll.txtMain, scroll.txtSub) = (main, sub);
        scroll.FontStyle = FontStyle.Italic;
        scroll.SetText("Newt");
        // Slanted letters lean past their measured width, so 5 is added to it.
        Assert.Equal(main.PreferredWidth + 5, scroll.RectNode.Size.X);
    }

    /// <summary>
    /// Compares pairs with a tolerance of .01, since summed frame steps are not exact. The constant
    /// hash keeps pairs that count as equal from getting different hashes.
    /// </summary>
    sealed class Near : IEqualityComparer<(float, float)>
    {
        public bool Equals((float, float) a, (float, float) b) => Math.Abs(a.Item1 - b.Item1) < .01f && Math.Abs(a.Item2 - b.Item2) < .01f;
        public int GetHashCode((float, float) value) => 0;
    }
}
