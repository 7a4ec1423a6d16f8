namespace Mirevo.Client.Framework;

/// <summary>Bit numbers wrap around at the width of the mask.</summary>
public static partial class Utility
{
    public enum BoolModifyType
    {
        Keep = 0,
        Inverse = 1,
        True = 2,
        False = 3,
    }

    public static bool Modify(bool val, BoolModifyType modifyType) => Modify(val ? 1u : 0, 1, modifyType) != 0;

    /// <summary>Changes the bits of the flag.</summary>
    public static uint Modify(uint val, uint flag, BoolModifyType modifyType) => modifyType switch
    {
        BoolModifyType.Inverse => val ^ flag,
        BoolModifyType.True => val | flag,
        BoolModifyType.False => val & ~flag,
        _ => val,
    };

    public static uint ModifyBit(uint val, int bit, BoolModifyType modifyType) => Modify(val, 1u << bit, modifyType);

    public static void SetBitTrue(ref ulong mask, int bitIndex) => mask |= 1ul << bitIndex;

    public static void SetBitTrue(ref uint mask, int bitIndex) => mask |= 1u << bitIndex;

    public static void SetBitFalse(ref ulong mask, int bitIndex) => mask &= ~(1ul << bitIndex);

    public static void SetBitFalse(ref uint mask, int bitIndex) => mask &= ~(1u << bitIndex);

    public static bool GetBitTrue(ulong mask, int bitIndex) => (mask & 1ul << bitIndex) != 0;

    public static bool GetBitTrue(uint mask, int bitIndex) => (mask & 1u << bitIndex) != 0;

    public static bool GetBitFalse(ulong mask, int bitIndex) => !GetBitTrue(mask, bitIndex);

    public static bool GetBitFalse(uint mask, int bitIndex) => !GetBitTrue(mask, bitIndex);

    /// <summary>Whether any bit of the flag is set.</summary>
    public static bool CheckFlag<T>(T mask, T flag) where T : IBinaryInteger<T> => (mask & flag) != T.Zero;

    public static void Clear(Array array) => Array.Clear(array);

    /// <summary>Moves the elements from min to max, excluding max. Their old positions keep their values.</summary>
    public static void Shift(Array array, int min, int max, int shiftAmount) => Array.Copy(array, min, array, min + shiftAmount, max - min);
}
