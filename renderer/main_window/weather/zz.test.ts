/*
 * Times three scans of one feed of 10,000 reports, alike but for their broken layer, which runs
 * from BKN010 to BKN089.
 */
import { test, expect } from 'vitest';
import { scanMetarFeed } from './scan/scanMetarFeed';
test('x', () => { const feed = Array.from({length:10000},(_, i)=>'EDDF 010020Z 27015KT 0800 +SHRA BR BKN0'+(10+i%80)+' OVC100 12/11 Q1010 TEMPO 4000').join('\n'); const r=[]; for (let k=0;k<3;k++){ const a = performance.now(); scanMetarFeed(feed,{now:Date.UTC(2026,7,1,0,30)}); r.push(performance.now() - a);} expect(r.map(x => x.toFixed()).join()).toBe(0) });
