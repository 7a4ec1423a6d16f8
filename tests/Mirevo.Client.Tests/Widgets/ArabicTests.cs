/*
 * Tests the turning of Arabic text into joined letter forms in display order, with its tags and
 * placeholders kept whole. TextFixer does this for a string, and for a Text control whose lines
 * must be broken by width; ArabicTextInput does it for an input field when editing ends. The tests
 * compare with constants that hold the same word as written and as turned.
 */
namespace Mirevo.Client.Tests.Widgets;

[Collection(nameof(Game))]
public sealed class ArabicTests : IDisposable
{
    /// <summary>
    /// The turned words use presentation forms in reverse order. Peace has four letters but three
    /// forms, because lam and alef join into one.
    /// </summary>
    const string Peace = "سلام", TurnedPeace = "\uFEE1\uFEFC\uFEB3", Moth = "بب", TurnedMoth = "\uFE90\uFE91";

    readonly Stage _stage = new();

    public void Dispose()
    {
        Localization.SetCfgLanguages("");
        _stage.Dispose();
        Localization.DestroyInstance();
    }

    [Theory]
    [InlineData(null, "")]
    [InlineData("Bob & <i>size</i> 3/10!", "Bob & <i>size</i> 3/10!")]
    [InlineData($"{Peace} {{0}} {Moth} {{1}}", $"{{1}} {TurnedMoth} {{0}} {TurnedPeace}")]
    [InlineData($"<b>{Peace}</b> {Moth}", $"{TurnedMoth} <b>{TurnedPeace}</b>")]
    [InlineData($"<color=#F00>{Peace}</color> <color=#0F0>{Moth}</color>",
        $"<color=#0F0>{TurnedMoth}</color> <color=#F00>{TurnedPeace}</color>")]
    [InlineData($"<color=red>{Peace} <size=30>{Moth}</size></color>", $"<color=red><size=30>{TurnedMoth}</size> {TurnedPeace}</color>")]
    [InlineData($"{Peace} <b>ab cd</b> ef", $"<b>ab cd</b> ef {TurnedPeace}")]
    [InlineData($"{Peace} & size * ^1", $"size * ^1 & {TurnedPeace}")]
    [InlineData($"{Peace}</b>", $"</b>{TurnedPeace}")]
    public void TextsAreTurnedWithEverythingInThem(string? written, string turned)
    {
        Assert.Equal(turned, TextFixer.getInstance.GetArabicStr(written));
        // Turning must leave text that is already turned as it is, so a second pass does no harm.
        Assert.Equal(turned, TextFixer.getInstance.GetArabicStr(turned));
    }

    [Fact]
    public void TurnedTextIsBrokenFromItsEnd()
    {
        var text = Stage.Add("text", _stage.Root).Add<Text>();
        // Just wide enough for these two words, with one unit to spare, so a third word has to go
        // to another line.
        text.RectNode.SetSize(Axis.Horizontal, text.Measure($"{TurnedMoth} {TurnedPeace}").X + 1);
        TextFixer.getInstance.FixText(text, $"x <b>{TurnedMoth} {TurnedMoth} {TurnedPeace}</b>\n{TurnedMoth}", out var fixedText);
        // Reading starts at the end of the string, so the last two words make the first line and
        // the rest follows below. The bold tag is closed and opened again around the break, and
        // the text after \n stays a paragraph of its own.
        Assert.Equal($"<b>{TurnedMoth} {TurnedPeace}</b>\nx <b>{TurnedMoth}</b>\n{TurnedMoth}", fixedText);
        Assert.Equal(fixedText, text.Content);
    }

    [Fact]
    public void NewWordsJoinThoseTypedBefore()
    {
        Speak("arabic");
        var field = Stage.AddTarget("field", _stage.Root).Add<InputField>();
        field.TextControl = Stage.Add("text", field.Node).Add<Text>();
        field.Node.Add<ArabicTextInput>();
        _stage.Game.Run();
        Assert.Equal(Align.Center, field.TextControl.Align);
        field.Text = Peace;
        field.OnEndEdit.Invoke(field.Text);
        // The caret goes to 0 because turned text continues on its left.
        Assert.Equal((TurnedPeace, 0), (field.Text, field.Caret));
        field.Text = $"{Moth} {TurnedPeace}";
        field.OnEndEdit.Invoke(field.Text);
        // The newly typed part, a word and a space, is turned by itself, which puts the space in
        // front; the part turned before is kept.
        Assert.Equal($" {TurnedMoth}{TurnedPeace}", field.Text);
        field.Text = Moth;
        field.OnEndEdit.Invoke(field.Text);
        // Once turned text was in the field, a text that no longer contains it stays as typed.
        Assert.Equal(Moth, field.Text);
    }

    static void Speak(string language)
    {
        // Wiped first, so that no stored setting bears on the language chosen below.
        Prefs.DeleteAll();
        Localization.SetCfgLanguages("none");
        Localization.SetCfgLanguages(language);
    }
}
