namespace Mirevo.LocalServer.Features;

/// <summary>Gift codes, each once for every account.</summary>
sealed class CodeFeature : Feature
{
    static readonly Dictionary<string, Award> _codes = new(StringComparer.OrdinalIgnoreCase)
    {
        ["LANTERN"] = new() { Id = NewPlayer.Candy, Count = 300 },
        ["FIRSTFROST"] = new() { Id = 10504003, Count = 1 },
    };

    public override void Register(Router router) =>
        router.On<CSReqGetCodeAward, CSRspGetCodeAward>((account, request, response) =>
        {
            var code = request.Code.Trim().ToUpperInvariant();
            response.Code = request.Code;
            if (!_codes.TryGetValue(code, out var gift))
                return RESULT.VerificationCodeNotMatch;
            if (account.Save.UsedCodes.Contains(code))
                return RESULT.AwardsBeGotten;
            account.Save.UsedCodes.Add(code);
            response.Awards.Add(gift);
            account.Save.Give(response.Awards);
            return RESULT.Success;
        });
}
