using System.Security.Cryptography;

namespace Mirevo.LocalServer.Features;

/// <summary>
/// A phone number belongs to one player, who can go on with it from another account. Codes that are sent to it prove whose it is.
/// </summary>
sealed class PhoneFeature(ServerOptions options, AccountList accounts, RoleFeature roles, Mailbox mails, Tables tables) : Feature
{
    const int CodeLength = 6, MostTries = 5;

    /// <summary>Seconds for which a code is good.</summary>
    const long CodeLife = 600;

    /// <summary>The latest one of each number.</summary>
    readonly Dictionary<string, SentCode> _codes = [];

    public override void Register(Router router)
    {
        router.On<CSReqSendVerificationCodeWithCheckRedis, CSRspSendVerificationCodeWithCheckRedis>(SendCode);
        router.On<CSReqBindPhoneNumber, CSRspBindPhoneNumber>(SetNumber);
        router.On<CSReqGetOldPlayer, CSRspGetOldPlayer>(FindPlayer);
        router.On<CSReqBindOldPlayer, CSRspBindOldPlayer>(GoOnAsOther);
    }

    /// <summary>The number comes last: the client waits for it, and then asks.</summary>
    public override void AfterLogin(Account account)
    {
        account.Notify(CSMsgID.NtfBindPhoneNumberSwitch, new CSNtfBindPhoneNumberSwitch { BindSwitchType = options.PhoneQuestion });
        account.Notify(CSMsgID.NtfPhoneNumber, new CSNtfPhoneNumber { Tel = account.Save.Phone });
    }

    RESULT SendCode(Account account, CSReqSendVerificationCodeWithCheckRedis request, CSRspSendVerificationCodeWithCheckRedis response)
    {
        var now = Calendar.Now(options.Clock);
        if (options.PhoneQuestion == BINDSWITCHTYPE.Null)
            return RESULT.FunctionNotOpen;
        if (!IsNumber(request.Tel))
            return RESULT.PhoneNumberIllegal;
        if (_codes.TryGetValue(request.Tel, out var last) && now < last.Time + tables.Common.SendCodeCoolingTime)
            return RESULT.VerificationCodeSendCooling;
        if (request.Type == VERIFICATIONCODETYPE.BindPhone && WhyNot(account, request.Tel) is not RESULT.Success and var reason)
            return reason;
        foreach (var old in _codes.Where(code => now > code.Value.Time + CodeLife).Select(code => code.Key).ToList())
            _codes.Remove(old);
        var sent = _codes[request.Tel] = new(request.Type, RandomNumberGenerator.GetString("0123456789", CodeLength), now);
        options.SendCode(request.Tel, sent.Text);
        return RESULT.Success;
    }

    /// <summary>The first number earns an award.</summary>
    RESULT SetNumber(Account account, CSReqBindPhoneNumber request, CSRspBindPhoneNumber response)
    {
        if (Check(request.Tel, request.Code, VERIFICATIONCODETYPE.BindPhone) is not RESULT.Success and var wrong)
            return wrong;
        if (WhyNot(account, request.Tel) is not RESULT.Success and var reason)
            return reason;
        _codes.Remove(request.Tel);
        if (account.Save.Extra.BindPhoneNumberTime == 0)
            mails.Send(account, "Mail_Phone", tables.Common.BindPhoneNumberAwards);
        (account.Save.Phone, account.Save.Extra.BindPhoneNumberTime) = (request.Tel, Calendar.Now(options.Clock));
        return RESULT.Success;
    }

    RESULT FindPlayer(Account account, CSReqGetOldPlayer request, CSRspGetOldPlayer response)
    {
        if (Check(request.Tel, request.Code, VERIFICATIONCODETYPE.GetOldPlayer) is not RESULT.Success and var wrong)
            return wrong;
        if (OwnerOf(request.Tel) is not { } other)
            return RESULT.OldPlayerNotFound;
        if (other == account)
            return RESULT.OldPlayerIsYourself;
        var role = RoleFeature.Describe(other);
        (response.Id, response.Name, response.HeadPic, response.HeadPicFrame, response.Level, response.MMR) =
            (role.Id, role.Name, role.HeadPic, role.HeadPicFrame, role.Level, role.MMR);
        return RESULT.Success;
    }

    /// <summary>Holds from the next login on.</summary>
    RESULT GoOnAsOther(Account account, CSReqBindOldPlayer request, CSRspBindOldPlayer response)
    {
        if (Check(request.Tel, request.Code, VERIFICATIONCODETYPE.GetOldPlayer) is not RESULT.Success and var wrong)
            return wrong;
        if (OwnerOf(request.Tel) is not { } other || other.Id != request.Id)
            return RESULT.OldPlayerNotFound;
        if (other == account)
            return RESULT.OldPlayerIsYourself;
        _codes.Remove(request.Tel);
        roles.Move(account.Name, other.Name);
        return RESULT.Success;
    }

    /// <summary>Why the player can't have this number now.</summary>
    RESULT WhyNot(Account account, string number)
    {
        if (OwnerOf(number) is { } owner && owner != account)
            return RESULT.PhoneNumberHadBinded;
        var changed = account.Save.Extra.BindPhoneNumberTime;
        return changed != 0 && Calendar.Now(options.Clock) < changed + tables.Common.BindPhoneNumberCoolingTime
            ? RESULT.BindPhoneCooling : RESULT.Success;
    }

    /// <summary>Nobody gets in by trying all codes.</summary>
    RESULT Check(string number, string code, VERIFICATIONCODETYPE use)
    {
        if (code == "")
            return RESULT.VerificationCodeIsNil;
        if (!_codes.TryGetValue(number, out var sent) || sent.Use != use || Calendar.Now(options.Clock) > sent.Time + CodeLife
            || sent.Tries == MostTries)
            return RESULT.VerificationCodeNotMatch;
        if (code == sent.Text)
            return RESULT.Success;
        sent.Tries++;
        return RESULT.VerificationCodeNotMatch;
    }

    Account? OwnerOf(string number) =>
        accounts.All.FirstOrDefault(account => account.Save.Phone.AsSpan().TrimStart('+').SequenceEqual(number.AsSpan().TrimStart('+')));

    static bool IsNumber(string text) =>
        text.Length is >= 11 and <= 15 && text.LastIndexOf('+') <= 0 && text.TrimStart('+').All(char.IsAsciiDigit);

    sealed record SentCode(VERIFICATIONCODETYPE Use, string Text, long Time)
    {
        /// <summary>How often somebody has typed another one.</summary>
        public int Tries { get; set; }
    }
}
