namespace Mirevo.LocalServer.Http;

/// <summary>Stands for the publisher's service that takes contact details. It keeps none of them.</summary>
sealed class ContactService : LocalHttp
{
    public ContactService(TimeProvider clock) : base(clock) => Start();

    protected override byte[]? Answer(HttpCall call) =>
        call is { Method: "POST", Path: "profile/extinfo/submit" } ? "{\"returnCode\":\"0\"}"u8.ToArray() : null;
}
