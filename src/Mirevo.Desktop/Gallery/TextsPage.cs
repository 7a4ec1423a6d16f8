/*
 * Shows titles and player names of different lengths and scripts in their scrolling text
 * components, along with a glowing, an Arabic and a plain text. Title and Call differ only in the
 * component they look for, ScrollText or ScrollRoleText, so each id must fit its method. The steps
 * focus another title or replace the message.
 */
namespace Mirevo.Desktop;

sealed class TextsPage : GalleryPage
{
    const string Arabic = "فريق <color=#FFC845>الأبطال</color> يدافع عن {0} الفوانيس في المدينة القديمة كل ليلة حتى الصباح";

    protected override void Fill()
    {
        Title("Short", "Desert Lights");
        // Has the same text as "Focused" below but gets no focus until the step, so the two can be
        // compared.
        Title("Cut", "Lanterns over the harbour");
        Title("Focused", "Lanterns over the harbour");
        Title("Chinese", "港口上空的灯笼节庆典");
        Title("Arabic", "مهرجان الفوانيس فوق الميناء القديم");
        Link.Get("Focused")!.Get<ScrollText>()!.Focus(true);
        var goods = Link.Get("Goods")!.Get<ScrollMallText>()!;
        goods.Focus(true);
        goods.SetText("Lantern of the northern wind");

        Call("NameShort", "Marlow");
        Call("NameSmaller", "Captain Odette G.");
        Call("NameLong", "Thunderbolt the Unforgettable");
        Link.Get("NameSlanted")!.Get<ScrollRoleText>()!.FontStyle = FontStyle.BoldItalic;
        Call("NameSlanted", "Slanted");
        Link.Get("Shining")!.Get<Text>()!.SetTextFlowLightColor(Color.White);
        // The Arabic string is converted while it still holds {0}, and the number 12 is put in
        // afterwards, so the placeholder has to survive the conversion.
        Link.Get<Text>("Turned").Content = string.Format(TextFixer.getInstance.GetArabicStr(Arabic), 12);

        Step("Focus", () => Link.Get("Cut")!.Get<ScrollText>()!.Focus(true));
        Step("Long message", () => Link.Get<Text>("Message").Content = "See you tomorrow");
    }

    void Title(string id, string text) => Link.Get(id)!.Get<ScrollText>()!.SetText(text);

    void Call(string id, string text) => Link.Get(id)!.Get<ScrollRoleText>()!.SetText(text);
}
