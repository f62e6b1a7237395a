/*
 * Checks by reflection that the rows of Tables and the fields of their classes match in both
 * directions, then that Economy builds the right objects from them. Matching goes by field name,
 * and only names that begin with an underscore take part. The first two tests collect every
 * mismatch as "Class.field" and hand the list to AssertNone, so one run shows them all. The
 * helpers at the end decide which rows, fields and values count.
 */
using System.Reflection;
using System.Text.Json;

namespace Kroxy.Tests.Balance;

/// <summary>The tables of economy.json and the settings assets fit each other.</summary>
public sealed class EconomyTablesTests : WorldTest
{
    [WorldFact]
    public void Every_value_has_a_field()
    {
        // Guards against an empty table, with which the next check would pass without having
        // looked at anything.
        Assert.Contains(Tables.Rows, row => row.Class == typeof(GameplaySO));
        AssertNone(Tables.Rows.Where(HasItsClass).SelectMany(row => ValuesWithoutField(row.Values, row.Class)));
    }

    [WorldFact]
    public void Every_field_of_a_tabled_asset_has_a_value()
    {
        // Comes first because the query below builds the assets of all rows.
        GameContent.Register();
        // The class of a row is known only at run time, so the generic method is closed over it by
        // reflection for each row.
        var named = typeof(Economy).GetMethod(nameof(Economy.Named))!;
        AssertNone(
            from row in Tables.Rows
            where row.Class.IsAssignableTo(typeof(Asset))
            let asset = named.MakeGenericMethod(row.Class).Invoke(null, [row.Id])!
            from field in row.Class.GetFields()
            where field.Name.StartsWith('_') && field.DeclaringType != typeof(IntVariable)   // a count starts at nothing
            where !row.Values.TryGetProperty(field.Name, out _) && !IsOptional(field) && IsBlank(field.GetValue(asset))
            select $"{row.Class.Name}.{field.Name}");
    }

    [WorldFact]
    public void References_lead_to_the_one_live_asset()
    {
        var raptor = Economy.Named<DinosaurSO>("Dino5");
        var gameplay = Economy.One<GameplaySO>();
        Assert.Same(gameplay, raptor._Gameplay);
        Assert.Same(raptor, gameplay.GetDino("Dino5"));
        Assert.Same(raptor, gameplay.GetDino(eDinoID.Dino5));
        Assert.Same(raptor, gameplay._StartLocation.DinoList[0]);
        Assert.Same(Shared.DigDiscount, gameplay._StartLocation._DigDiscount);
        Assert.Same(Shared.Perks, gameplay._TotemsPerksContainer);
        Assert.Same(Economy.Named<MultiDigIslandSO>("jade_island"), gameplay.GetMultiDigIsland("jade_island"));
        Assert.Equal("tie", gameplay.GetDinosaurDecoration(DinosaurDecorationSO.EType.LEGS, "tie")?._ID);
        Assert.Null(gameplay.GetDinosaurDecoration(DinosaurDecorationSO.EType.HEAD, "tie"));
        // Names are case-sensitive. An unknown one gives null here, whereas Economy.Named throws
        // and names it.
        Assert.Null(gameplay.GetDino("dino5"));
        Assert.Contains("Dino77", Assert.Throws<InvalidDataException>(() => Economy.Named<DinosaurSO>("Dino77")).Message);
    }

    [WorldFact]
    public void Values_are_read_as_the_types_of_their_fields()
    {
        var raptor = Economy.Named<DinosaurSO>("Dino5");
        Assert.Equal(DinosaurSO.EDinoType.CARNIVOROUS, raptor._DinoType);
        Assert.Equal(Color.Rgb(0xf0644e), raptor._CombineFXColor);
        Assert.Equal(new Vector2(0.8f, 1.3f), raptor._MinMaxAttackSpeed);
        Assert.Equal((15, 40), raptor._TrainingBoostMinMaxPower);
        Assert.Equal(new RangedFloat(0.25f, 0.6f), Economy.Named<ArenaDinoPowerRange>("easy_weak")._PowerLerp);
        // The 0 is set on purpose, so that the 5 can only have come from the table.
        Assert.Equal(5, Economy.Fill(new KroxyParkManager { _SpecialCageQueue = 0 })._SpecialCageQueue);
        Assert.Equal("pirate", Shared.Gameplay._VIPs[1]?.ID);
    }

    [WorldFact]
    public void A_finish_reaches_earlier_and_later_assets_once()
    {
        List<string> finished = [];
        // One egg exists before the action is registered and the others are asked for afterwards.
        // The sorted lists must be equal, so an egg finished twice would show as well as one left
        // out.
        Economy.Named<EggSO>("golden");
        Economy.Finish<EggSO>(egg => finished.Add(egg._EggID));
        var all = Economy.All<EggSO>();
        Assert.Equal(all.Select(egg => egg._EggID).Order(), finished.Order());
    }

    /// <summary>
    /// Rows whose "class" names something other than the class they were matched to are left out of
    /// the field check.
    /// </summary>
    static bool HasItsClass(Row row) => !row.Values.TryGetProperty("class", out var name) || name.ValueEquals(row.Class.Name);

    /// <summary>
    /// Covers both nullable value types and references annotated with a question mark.
    /// </summary>
    static bool IsOptional(FieldInfo field) => new NullabilityInfoContext().Create(field).ReadState == NullabilityState.Nullable;

    /// <summary>
    /// Blank means null, empty, or a struct equal to its default, such as 0. A bool is exempt,
    /// since false is as good a value as true.
    /// </summary>
    static bool IsBlank(object? value) =>
        value is null or "" or Array { Length: 0 }
        || (value is ValueType and not bool && value.Equals(Activator.CreateInstance(value.GetType())));

    /// <summary>
    /// Walks the JSON and the type side by side. A known field is entered with its own type, and an
    /// unknown one is reported without looking inside it. So {"_A":{"_B":1}} yields "T._B" if _A
    /// exists with a type T that has no _B.
    /// </summary>
    static IEnumerable<string> ValuesWithoutField(JsonElement values, Type type) => values.ValueKind switch
    {
        JsonValueKind.Object => values.EnumerateObject().Where(value => value.Name.StartsWith('_')).SelectMany(value =>
            type.GetField(value.Name) is { } field
                ? ValuesWithoutField(value.Value, field.FieldType)
                : [$"{type.Name}.{value.Name}"]),
        JsonValueKind.Array when type.GetField("_Items") is { } items => ValuesWithoutField(values, items.FieldType),
        JsonValueKind.Array => values.EnumerateArray().SelectMany(value =>
            ValuesWithoutField(value, type.GetElementType() ?? type.GenericTypeArguments.FirstOrDefault() ?? type)),
        _ => [],
    };
}
