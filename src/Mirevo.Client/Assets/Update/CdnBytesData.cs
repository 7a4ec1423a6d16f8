namespace Mirevo.Client.Assets;

/// <summary>The file as it is.</summary>
public class CdnBytesData : CdnFileData<byte[]>;
