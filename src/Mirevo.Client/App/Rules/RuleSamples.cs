/*
 * Offers a sample that opens the rules window with four paragraphs, the second carrying a link to
 * be extracted.
 */
namespace Mirevo.Client.App;

sealed class RuleSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIPopupRules)] = () =>
            UIPopupRules.Show(Text("Common_Prompt"), false, null, LongText,
                LongText + "<a href=\"https://example.com\">" + Text("Common_TimeOut") + "</a>", Text("NetExp_0"), LongText + LongText),
    };
}
