/*
 * Checks the stored forms against texts and bytes written out by hand, and by reading back what
 * was written. `Cage` is the sample record for JSON: its fields hold the data, while its
 * properties are views on `_Size`. It needs no game world, so these are plain xUnit tests.
 */
namespace Kroxy.Tests.Engine;

/// <summary>The forms in which things are stored: JSON, dates and packed bytes.</summary>
public sealed class StoredFormsTests
{
    [Fact]
    public void Json_has_the_fields_in_order_then_the_views_in_plain_ascii()
    {
        // The name mixes what must be escaped with "<" and "+", which must not be. "b" stands
        // before "a" to show that entries keep their order and are not sorted.
        var cage = new Cage { _Name = "Żó\"\\\n\u007f<+", _Food = { ["b"] = 2, ["a"] = 1 }, _Next = new() };

        string json = Json.Write(cage);

        const string Empty = """{"_Name":null,"_Size":5,"_Levels":[1],"_Food":{},"_Next":null,"Size":5,"Twice":10}""";
        Assert.Equal(
            """{"_Name":"\u017b\u00f3\"\\\n\u007f<+","_Size":5,"_Levels":[1],"_Food":{"b":2,"a":1},"""
            + $"\"_Next\":{Empty},\"Size\":5,\"Twice\":10}}",
            json);
        // `Twice` has no setter, so reading must pass over it for the round trip to succeed.
        Assert.Equal(json, Json.Write(Json.Read<Cage>(json)));
    }

    /// <summary>
    /// In turn: unknown names and views without a setter are skipped; a field beats its view, even
    /// if the view comes later; a number may stand in quotes, and a null list leaves the default.
    /// </summary>
    [Theory]
    [InlineData("""{"unknown":[1],"Twice":8}""", 5, new[] { 1 })]
    [InlineData("""{"_Size":1,"Size":2,"_Levels":[7,8]}""", 1, new[] { 7, 8 })]
    [InlineData("""{"Size":"2","_Levels":null}""", 2, new[] { 1 })]
    public void Json_sets_only_what_the_text_has(string json, int size, int[] levels)
    {
        var cage = Json.Read<Cage>(json)!;

        Assert.Equal(size, cage._Size);
        Assert.Equal(levels, cage._Levels);
    }

    [Fact]
    public void Json_gives_a_whole_record_or_none() => Assert.All(
        [
            "", "[]", "7", "null", "{\"_Size\":1", "{\"_Size\":\"many\"}",
            "{\"_Size\":99999999999}", "{\"_Levels\":{}}", "{\"_Food\":[]}",
        ],
        json => Assert.Null(Json.Read<Cage>(json)));

    [Fact]
    public void Dates_have_two_forms_and_are_read_with_any_space()
    {
        var date = new DateTime(2018, 7, 1, 13, 5, 9);

        Assert.Equal(("7/1/2018 1:05:09 PM", "07/01/2018 13:05:09"), (DateText.American(date), DateText.Invariant(date)));
        // The second text has a narrow no-break space before PM, as newer culture data writes it.
        Assert.All(["7/1/2018 1:05:09 PM", "7/1/2018 1:05:09\u202fPM", "07/01/2018 13:05:09"],
            text => Assert.Equal(date, DateText.Read(text)));
        Assert.All([null, "", "soon"], text => Assert.Null(DateText.Read(text)));
    }

    [Fact]
    public void Lzf_reads_a_stream_made_by_hand_and_refuses_broken_ones()
    {
        // 1 announces two literal bytes, "ab". 0x20, 1 copies 3 bytes from 2 back. 0xe0, 4, 1
        // copies 7 + 4 + 2 = 13 from 2 back, which runs into its own output. That makes 2 + 3 + 13
        // = 18 bytes.
        Assert.Equal("ababababababababab"u8.ToArray(), Lzf.Decompress([1, (byte)'a', (byte)'b', 0x20, 1, 0xe0, 4, 1]));
        // Six literals announced but one present; a copy from 2 back when only one byte is out; an
        // end before the length and distance.
        Assert.All<byte[]>(
            [[5, 1], [0, 1, 0x20, 1], [0, 1, 0xe0]], bytes => Assert.Throws<InvalidDataException>(() => Lzf.Decompress(bytes)));
    }

    /// <summary>
    /// The limits follow from the format. A copy yields at most 264 bytes from 3, so 50000 equal
    /// bytes need about 570. Noise costs one extra byte for every 32, about 51563 in all.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(2, 256, 3)]
    [InlineData(50000, 1, 600)]
    [InlineData(50000, 3, 35000)]
    [InlineData(50000, 256, 51600)]
    public void Lzf_gives_back_what_it_packed(int length, int kindsOfBytes, int largestSize)
    {
        // A fixed seed, so that the sizes are the same in every run.
        var random = new Random(1);
        byte[] plain = [.. Enumerable.Range(0, length).Select(_ => (byte)random.Next(kindsOfBytes))];

        byte[] packed = Lzf.Compress(plain);

        Assert.Equal(plain, Lzf.Decompress(packed));
        Assert.InRange(packed.Length, 0, largestSize);
    }

    sealed class Cage
    {
        public int Size { get => _Size; set => _Size = value; }
        public int Twice => 2 * _Size;

        public string? _Name;
        public int _Size = 5;
        public List<int> _Levels = [1];
        public OrderedDictionary<string, int> _Food = [];
        public Cage? _Next;
    }
}
