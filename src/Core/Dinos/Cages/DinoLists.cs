namespace Kroxy.Dinos;

/// <summary>The small questions that a cage asks of its dinosaurs and of their lists.</summary>
static class DinoLists
{
    extension(List<KroxyParkCageDino> dinos)
    {
        public KroxyParkCageDino? AtOrLast(int index) =>
            dinos.Count == 0 ? null : dinos[index >= 0 && index < dinos.Count ? index : ^1];

        public KroxyParkCageDino? WithRecord(SaveFile.cZooDino? record) => dinos.Find(dino => dino.SaveData == record);

        public void Include(KroxyParkCageDino dino)
        {
            if (!dinos.Contains(dino)) dinos.Add(dino);
        }
    }

    /// <summary>From body to body, which is not from shadow to shadow while one of them is in the air.</summary>
    public static float DistanceTo(this KroxyParkCageDino dino, KroxyParkCageDino other) =>
        Vector2.Distance(dino._DinoRoot.Position, other._DinoRoot.Position);
}
